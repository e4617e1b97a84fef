const whole = 'response.waitForStates(listOf(ResponseState.BODY_COMPLETED)) {';
const wholeOrFailed = `response.waitForStates(listOf(ResponseState.BODY_COMPLETED, ResponseState.ERROR_RECEIVED)) { state ->
          if (state == ResponseState.ERROR_RECEIVED) {
            promise.reject(response.error?.toCodedException() ?: FetchUnknownException())
            return@waitForStates
          }`;
const reader = (name) => `AsyncFunction("${name}") { response: NativeResponse, promise: Promise ->
        `;

/**
 * A connection that breaks before the answer has come leaves open whether a change was made. Android's client sends the change
 * again by itself, and puts two garments into the bag for one tap. Here it does so only when the server says that it has not
 * looked at the first. For the client, a fault of the protocol is one that no second try mends.
 *
 * Without HTTP/2, a server may close a line that rests just as the next change is sent, and the client could not tell that from
 * the above. So such a line is used once.
 *
 * A line that a network has silently dropped would be used on and on. A ping that is not answered before the next ends it. On a
 * slow line the answer has to wait behind others, so there is time for it.
 *
 * What has come of an answer that breaks off, or is given up, counts as all of it. Here it is a failure, as on an iPhone.
 */
module.exports = {
  library: 'expo',
  changes: {
    'android/src/main/java/expo/modules/fetch/ExpoFetchModule.kt': [
      [
        `.newBuilder()
      .addInterceptor(`,
        `.newBuilder()
      .pingInterval(10, java.util.concurrent.TimeUnit.SECONDS)
      .addNetworkInterceptor { chain ->
        try {
          chain.proceed(chain.request())
        } catch (e: java.io.IOException) {
          val isUnseen = e is okhttp3.internal.http2.ConnectionShutdownException ||
            e is okhttp3.internal.http2.StreamResetException &&
            e.errorCode == okhttp3.internal.http2.ErrorCode.REFUSED_STREAM
          if (isUnseen || chain.request().method in listOf("GET", "HEAD")) throw e
          throw java.net.ProtocolException(e.message).apply { initCause(e) }
        }
      }
      .addInterceptor(`,
      ],
      [
        `.addInterceptor(TransparentCompressionInterceptor)
`,
        `.addInterceptor(TransparentCompressionInterceptor)
      .addNetworkInterceptor { chain ->
        val isAlone = chain.connection()?.protocol() == okhttp3.Protocol.HTTP_1_1
        chain.proceed(if (isAlone) chain.request().newBuilder().header("Connection", "close").build() else chain.request())
      }
`,
      ],
      ...['arrayBuffer', 'text'].map((name) => [reader(name) + whole, reader(name) + wholeOrFailed]),
    ],
    // A failure that comes before the start is dropped, and its request never ends.
    'android/src/main/java/expo/modules/fetch/NativeRequest.kt': [
      [
        `    this.task?.enqueue(this.response)
    response.onStarted()`,
        `    response.onStarted()
    this.task?.enqueue(this.response)`,
      ],
    ],
    'android/src/main/java/expo/modules/fetch/NativeResponse.kt': [
      [
        `      this@NativeResponse.state = ResponseState.BODY_COMPLETED
`,
        `      if (this@NativeResponse.error == null) this@NativeResponse.state = ResponseState.BODY_COMPLETED
`,
      ],
    ],
  },
};
