/*
 * Checks which source an image name ends up with, from the shop's configured images and those that
 * ship with the app. Each case replaces the download, stores the configuration and only then
 * draws, because the component looks up its address and starts the download as it is drawn.
 */
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { images } from '@plovista/files/images';
import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { PlovistaRemoteImage } from './PlovistaRemoteImage';

const configured = [
  { key: 'LOGIN_LOGO', media: { url: 'https://shop.example/login.png' } },
  { key: 'DRAWER_HEADER', media: { url: 'https://shop.example/gone.png' } },
  { key: 'SPLASH_IMAGE_DARK', media: { url: 'https://shop.example/night.png' } },
];

// LOGIN_LOGO_DARK has no entry and takes that of LOGIN_LOGO, but SPLASH_IMAGE does not take that
// of its dark variant.
test.each([
  ['LOGIN_LOGO', { uri: 'https://shop.example/login.png' }],
  ['LOGIN_LOGO_DARK', { uri: 'https://shop.example/login.png' }],
  ['SPLASH_IMAGE_DARK', { uri: 'https://shop.example/night.png' }],
  ['SPLASH_IMAGE', images.SPLASH_IMAGE],
  ['DRAWER_HEADER', images.DRAWER_HEADER],
  ['APP_TITLE_IMAGE_LIGHT', images.APP_TITLE_IMAGE],
])('%s shows what the shop has configured, else what came with the app', async (name, source) => {
  jest.spyOn(Image, 'prefetch').mockImplementation(async (url) => {
    if (url.endsWith('gone.png')) throw new Error('404');
    return true;
  });
  appPluginStoreApi()
    .getState()
    .setPlugins({ 'plovista-files': { id: 'plovista-files', settings: { images: configured } } });
  render(<PlovistaRemoteImage name={name} testID="image" />);
  // Lets the download's promise settle; until then even a configured image shows the shipped one.
  await act(async () => {});
  expect(screen.getByTestId('image').props.source).toEqual(source);
});
