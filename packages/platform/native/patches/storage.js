/**
 * When Android's storage can't be opened twice in a row, as on a phone that is full, the library deletes it, and with it the
 * login, a guest's bag and the wishlists. Here it stays, each call fails, and the next one tries anew. Android itself
 * replaces a file that is beyond reading.
 */
module.exports = {
  library: '@react-native-async-storage/async-storage',
  changes: {
    'android/src/main/java/com/reactnativecommunity/asyncstorage/ReactDatabaseSupplier.java': [
      [
        `if (tries > 0) {
          deleteDatabase();
        }`,
        '// What is stored stays.',
      ],
      [
        'throw lastSQLiteException;',
        `FLog.e(ReactConstants.TAG, "The storage can't be opened", lastSQLiteException);
      return false;`,
      ],
    ],
  },
};
