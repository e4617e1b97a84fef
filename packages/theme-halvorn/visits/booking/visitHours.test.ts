import { firstFreeDay, isFree } from './visitHours';

test('an hour can be booked until it begins, unless others have it', () => {
  jest.useFakeTimers({ now: new Date('2031-03-09T13:05+05:30') });
  const [over, next, whenever] = ['1:00 PM - 3:00 PM', '3:00 PM - 5:00 PM', 'Evening'];
  const hours = { slots: [over, next, whenever], bookedSlots: { '2031-03-11': [next] } };
  const freeOn = (date: string) => hours.slots.filter((time) => isFree(hours, date, time));
  expect(['2031-03-08', '2031-03-09', '2031-03-10', '2031-03-11'].map(freeOn)).toEqual([
    [],
    [next, whenever],
    hours.slots,
    [over, whenever],
  ]);
});

test('a booking begins with the first day that has a free hour', () => {
  jest.useFakeTimers({ now: new Date('2031-03-09T19:30+05:30') });
  const slots = ['5:00 PM - 7:00 PM', '7:00 PM - 9:00 PM'];
  const days = ['2031-03-09', '2031-03-10', '2031-03-11'];
  const firstWith = (bookedSlots: Record<string, string[]>) => firstFreeDay({ slots, bookedSlots }, days);
  expect(firstWith({})).toBe('2031-03-10');
  expect(firstWith({ '2031-03-10': slots })).toBe('2031-03-11');
  expect(firstWith({ '2031-03-10': slots, '2031-03-11': slots })).toBe('2031-03-09');
});
