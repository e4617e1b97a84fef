/**
 * Names the states that a film's controls tell apart.
 */
export const PLAYER_STATES = { PLAYING: 'playing', PAUSED: 'paused', ENDED: 'ended' } as const;
export type PlayerState = (typeof PLAYER_STATES)[keyof typeof PLAYER_STATES];
