import isEqual from 'lodash/isEqual';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { AppState, Platform, View } from 'react-native';
import { WebView as NativeWebView, type WebViewProps } from 'react-native-webview';
import { useLoadEvents } from './useLoadEvents';
import { createWebPlaces } from './webPlaces';
import type { WebViewHandle } from './webView';

type Source = WebViewProps['source'];

interface Life {
  /** What the app wants to show. */
  given: Source;
  places: ReturnType<typeof createWebPlaces>;
  /** Each is a native view of its own. */
  view: number;
  /** How often the view has loaded its page again. */
  reloads: number;
  /** What is loaded in place of that. */
  source?: Source;
  /** How it goes on when its process has ended: once the shopper is back in the app, or wants it to. */
  next?: Life;
  hasFailed?: boolean;
}

const begin = (given: Source, view = 0): Life => ({
  given,
  places: createWebPlaces(given),
  view,
  reloads: 0,
});

const goOn = (life: Life): Life => life.next ?? life;

const startAnew = (life: Life): Life => life.next ?? { ...life, view: life.view + 1 };

/** A page that ends its process twice within so many milliseconds, before the shopper's eyes, would do so for ever. */
const shortLife = 30_000;

const failure = { code: -1, description: 'The process of the page has ended' };

/** What the library tells of a page that it begins to load in a new view. */
const placeOf = (source: Source) => ({
  url: source && 'uri' in source ? source.uri : 'about:blank',
  title: '',
  loading: true,
  canGoBack: false,
  canGoForward: false,
  navigationType: 'other' as const,
  lockIdentifier: 0,
});

/**
 * A web view that outlives the process of its page. Phones end that when they need room, mostly while the shopper pays in
 * another app, and leave the view blank: an iPhone's can load the page again, Android's can do nothing any more.
 */
export function LastingWebView({ ref, ...props }: WebViewProps & { ref?: Ref<WebViewHandle> }) {
  const native = useRef<NativeWebView>(null);
  const [life, setLife] = useState(() => begin(props.source));
  const lastEnd = useRef(Number.NEGATIVE_INFINITY);
  const lastStart = useRef<object>(undefined);
  /** An iPhone's view loads nothing again before something has come, and goes on waiting for that. */
  const canReload = useRef(false);
  if (!isEqual(life.given, props.source)) setLife(begin(props.source, goOn(life).view));
  const { given, places, source = given } = life;

  useImperativeHandle(
    ref,
    () => ({
      goBack: () => native.current?.goBack(),
      reload: () => (canReload.current ? native.current?.reload() : setLife(startAnew)),
      stopLoading: () => native.current?.stopLoading(),
      injectJavaScript: (script) => native.current?.injectJavaScript(script),
      postMessage: (message) => native.current?.postMessage(message),
    }),
    [],
  );

  const end = (event: object) => {
    canReload.current = false;
    const isSeen = AppState.currentState !== 'background';
    const isDoomed = isSeen && Date.now() - lastEnd.current < shortLife;
    if (isSeen) lastEnd.current = Date.now();
    props.onContentProcessDidTerminate?.(event as never);
    const found = places.find();
    const hasFailed = !found || isDoomed;
    // An iPhone's view still knows the way back, and what only this view has stored.
    const isKept = Platform.OS === 'ios' && !hasFailed && found !== given;
    setLife((now) => {
      const view = now.view + (isKept ? 0 : 1);
      const reloads = now.reloads + (isKept ? 1 : 0);
      return { ...now, hasFailed, next: { given, places, view, reloads, source: found } };
    });
    if (!hasFailed) return;
    const told = { nativeEvent: { ...placeOf(given), ...failure, loading: false } } as never;
    props.onError?.(told);
    props.onLoadEnd?.(told);
  };

  const isWaiting = life.next !== undefined && !life.hasFailed;
  useEffect(() => {
    if (!isWaiting) return;
    if (AppState.currentState !== 'background') return setLife(goOn);
    const watch = AppState.addEventListener('change', (state) => {
      if (state === 'active') setLife(goOn);
    });
    return () => watch.remove();
  }, [isWaiting]);

  useEffect(() => {
    if (life.reloads > 0) native.current?.reload();
  }, [life.reloads]);

  const events = useLoadEvents({
    ...props,
    onLoadStart(event) {
      lastStart.current = event.nativeEvent;
      places.start(event.nativeEvent.url);
      props.onLoadStart?.(event);
    },
    onLoadEnd(event) {
      canReload.current = true;
      props.onLoadEnd?.(event);
    },
  });
  /** A new view has no way back, and Android says so only once the page's server has answered. */
  const tellStart = useEffectEvent(() => {
    const nativeEvent = placeOf(source);
    props.onLoadStart?.({ nativeEvent } as never);
    props.onNavigationStateChange?.(nativeEvent);
  });
  useEffect(() => {
    if (life.view > 0) tellStart();
  }, [life.view]);

  if (life.next && life.next.view !== life.view) {
    return (
      <View style={[{ flex: 1 }, props.style]}>
        {life.hasFailed && props.renderError?.(undefined, failure.code, failure.description)}
      </View>
    );
  }
  // On Android, each view that begins so forgets all cookies, and with them where the shopper stands.
  const goesOn = Platform.OS === 'android' && life.view > 0 && props.incognito;
  return (
    <NativeWebView
      {...props}
      {...(goesOn && { incognito: false, cacheEnabled: false, saveFormDataDisabled: true })}
      {...events}
      key={life.view}
      ref={native}
      source={source}
      onShouldStartLoadWithRequest={(request) => {
        const mayLoad = props.onShouldStartLoadWithRequest?.(request) ?? true;
        if (mayLoad) places.ask(request);
        return mayLoad;
      }}
      onNavigationStateChange={(place) => {
        // An iPhone tells of a load before it begins. A page that called off one of "about:blank" would pass for markup.
        const isPlan = Platform.OS === 'ios' && place === lastStart.current;
        if (isPlan && !/^https?:/i.test(place.url)) return;
        places.move(place.url);
        props.onNavigationStateChange?.(place);
      }}
      onError={(event) => {
        places.fail();
        props.onError?.(event);
      }}
      onContentProcessDidTerminate={end}
      onRenderProcessGone={end}
    />
  );
}
