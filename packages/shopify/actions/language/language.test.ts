import { translations } from '@plovista/app/theme/translations';
import { appStorageRestored } from '@plovista/core/state/appStorage';
import type { ActionHandler, ActionRecord } from '@plovista/core/types';
import { storage } from '@plovista/platform/storage';
import { textDirection } from '@plovista/platform/textDirection';
import { languageActions } from './languageActions';

jest.mock('@plovista/platform/textDirection', () => {
  let rightToLeft = false;
  return {
    textDirection: {
      isRightToLeft: () => rightToLeft,
      set: jest.fn((next: boolean) => {
        rightToLeft = next;
      }),
    },
  };
});

const handlers: Record<string, ActionHandler | undefined> = languageActions;
const handleAction = jest.fn(async (_action: ActionRecord) => undefined);
const run = (action: ActionRecord) =>
  handlers[action.action ?? '']?.(action, { handleAction, appStorageState: { language: 'ar' } });

test('the layout turns with the language, which a restart for it finds stored', async () => {
  await appStorageRestored;
  const turned = jest.mocked(textDirection.set);
  const storedLanguage = jest.fn();
  const turn = turned.getMockImplementation();
  turned.mockImplementation((rightToLeft) => {
    storedLanguage(storage.get('app-Storage').then((text) => JSON.parse(text ?? '').state.language));
    turn?.(rightToLeft);
  });
  for (const language of ['fr', 'ar', 'ur', 'es-AR', 'en'])
    await run({ action: 'SET_LANGUAGE', params: { language } });
  expect(turned.mock.calls).toEqual([[true], [false]]);
  expect(await Promise.all(storedLanguage.mock.calls.flat())).toEqual(['ar', 'es-AR']);
  expect(translations.language).toBe('en');
});

test('the shopper chooses among the languages that there are translations for', async () => {
  translations.addResourceBundle('ar', 'translation', { Home: 'الرئيسية' });
  translations.addResourceBundle('fr', 'translation', { Home: 'Accueil' });
  await run({ action: 'OPEN_LANGUAGES_PAGE' });
  expect(handleAction).toHaveBeenCalledWith({
    action: 'OPEN_INAPP_PAGE',
    pageId: 'languageSwitcher',
    params: {
      pageData: {
        language: 'ar',
        languages: [
          { id: 'en', name: 'English' },
          { id: 'ar', name: 'Arabic' },
          { id: 'fr', name: 'language - fr' },
        ],
      },
    },
  });
});
