/**
 * The ways in which a text leaves a `try` before its `finally`. Each is noted when it is taken: `how` is the variable that
 * holds its number, `result` the one for what is returned.
 */
export class Leaving {
  private readonly jumps: string[] = [];

  constructor(
    private readonly how: string,
    private readonly result: string,
    /** Jumps that end within the `try`. */
    private readonly own: string[] = [],
    private readonly whole?: Leaving,
  ) {}

  get declaration(): string {
    return `let ${this.how}, ${this.result};`;
  }

  /** The same `try`, seen from within a loop or a label that these jumps go to. */
  around(jumps: string[]): Leaving {
    return new Leaving(this.how, this.result, [...this.own, ...jumps], this.whole ?? this);
  }

  /** Takes, after the `finally`, the way that was noted. It may lead through another `try` around this one. */
  again(outer: Leaving | undefined): string {
    const ways = this.jumps.map((jump, index) => {
      const leave = jump === 'return' ? Leaving.byReturn(this.result, outer) : Leaving.byJump(jump, outer);
      return `if (${this.how} === ${index}) ${leave}`;
    });
    return ways.join(' ');
  }

  static byReturn(value: string, leaving: Leaving | undefined): string {
    if (!leaving) return `return (${value});`;
    const { how, result } = leaving;
    return `return (${result} = (${value}), ${how} = ${leaving.note('return')}, ${result});`;
  }

  static byJump(jump: string, leaving: Leaving | undefined): string {
    if (!leaving || leaving.own.includes(jump)) return `${jump};`;
    return `{ ${leaving.how} = ${leaving.note(jump)}; ${jump}; }`;
  }

  private note(jump: string): number {
    const { jumps } = this.whole ?? this;
    if (!jumps.includes(jump)) jumps.push(jump);
    return jumps.indexOf(jump);
  }
}
