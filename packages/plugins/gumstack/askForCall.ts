import { logError } from '@plovista/core/log/developerLog';
import { showAlert } from '@plovista/platform/alert';
import { type Permission, permissions } from '@plovista/platform/permissions';

const needed: Permission[] = ['camera', 'microphone'];

/** What keeps a shopper from a call, after the phone has asked for what it may still ask for. */
async function findObstacle(): Promise<string | undefined> {
  const statuses = await permissions.check(needed);
  if (statuses.includes('unavailable')) return 'Hardware to support video calls is not available';
  if (statuses.includes('blocked')) return 'Permission to access hardware was blocked, please grant manually';
  const denied = needed.filter((_, index) => statuses[index] === 'denied');
  if (denied.length === 0) return undefined;
  const answers = await permissions.request(denied);
  if (answers.every((answer) => answer === 'granted')) return undefined;
  return denied.length > 1 ? 'One of the permissions was not granted' : 'Permission not granted';
}

let isAsking = false;

/** Sees to camera and microphone, and tells the shopper what is missing. The phone asks one question at a time. */
export async function askForCall(): Promise<void> {
  if (isAsking) return;
  isAsking = true;
  try {
    const obstacle = await findObstacle();
    if (obstacle) showAlert('Error', obstacle);
  } catch (error) {
    logError('The permissions for a call could not be asked for', error);
  } finally {
    isAsking = false;
  }
}
