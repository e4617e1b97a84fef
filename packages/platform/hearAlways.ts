import { Platform } from 'react-native';

/**
 * Hears what a phone tells of for as long as the app's process lives, and gives what adds a listener to that. The last one
 * added hears it. An iPhone may start the app's root anew for something that it tells before anybody listens there: that
 * reaches the next listener. Android gives it as what the app was started for.
 */
export function hearAlways<News>(subscribe: (hear: (news: News) => void) => void) {
  let isHearing = false;
  let listener: ((news: News) => void) | undefined;
  let missed: News[] = [];

  const hear = (news: News) => {
    if (listener) listener(news);
    else if (Platform.OS === 'ios') missed = [news];
  };

  return (tell: (news: News) => void): (() => void) => {
    if (!isHearing) subscribe(hear);
    isHearing = true;
    listener = tell;
    const late = missed;
    missed = [];
    late.forEach(tell);
    return () => {
      if (listener === tell) listener = undefined;
    };
  };
}
