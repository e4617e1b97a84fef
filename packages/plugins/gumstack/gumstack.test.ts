import * as alert from '@plovista/platform/alert';
import { type PermissionStatus, permissions } from '@plovista/platform/permissions';
import { askForCall } from './askForCall';

const check = jest.spyOn(permissions, 'check');
const request = jest.spyOn(permissions, 'request');
const showAlert = jest.spyOn(alert, 'showAlert').mockImplementation(() => {});

const noHardware = 'Hardware to support video calls is not available';
const blocked = 'Permission to access hardware was blocked, please grant manually';

test.each<[PermissionStatus[], PermissionStatus[], string[], string | undefined]>([
  [['blocked', 'unavailable'], [], [], noHardware],
  [['denied', 'blocked'], [], [], blocked],
  [
    ['denied', 'denied'],
    ['granted', 'blocked'],
    ['camera', 'microphone'],
    'One of the permissions was not granted',
  ],
  [['denied', 'denied'], ['granted', 'granted'], ['camera', 'microphone'], undefined],
  [['granted', 'denied'], ['denied'], ['microphone'], 'Permission not granted'],
  [['denied', 'limited'], ['granted'], ['camera'], undefined],
  [['granted', 'limited'], [], [], undefined],
  [['onUse', 'onUse'], [], [], undefined],
])('camera and microphone %j, then %j', async (statuses, answers, asked, message) => {
  showAlert.mockClear();
  request.mockClear();
  check.mockResolvedValue(statuses);
  request.mockResolvedValue(answers);
  await Promise.all([askForCall(), askForCall()]);
  expect(request.mock.calls).toEqual(asked.length > 0 ? [[asked]] : []);
  expect(showAlert.mock.calls).toEqual(message ? [['Error', message]] : []);
});
