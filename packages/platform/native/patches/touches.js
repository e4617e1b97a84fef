/**
 * On an iPhone, a list that scrolls by itself has the page around it take the touch from whatever is being pressed there: a banner
 * turns, and the tap on a garment is lost. Here only the list that moves takes it. Android's events say that they take none, and
 * with later versions of React Native an iPhone's do, too.
 */
module.exports = {
  library: 'react-native',
  changes: {
    'Libraries/Components/ScrollView/ScrollView.js': [
      [
        `  _handleScrollShouldSetResponder: () => boolean = () => {`,
        `  _handleScrollShouldSetResponder: (event: GestureResponderEvent) => boolean = event => {`,
      ],
      [
        `    return this._isTouching;
  };

  /**
   * Merely touch`,
        `    return this._isTouching && event.target === this._scrollView.nativeInstance;
  };

  /**
   * Merely touch`,
      ],
    ],
  },
};
