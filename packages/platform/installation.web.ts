import { randomUuid } from './uuid';

const key = 'installation-id';

async function getId(): Promise<string> {
  const id = localStorage.getItem(key) ?? randomUuid();
  localStorage.setItem(key, id);
  return id;
}

/** A browser keeps one id for both. */
export const installation = { getId, getAppInstanceId: getId };
