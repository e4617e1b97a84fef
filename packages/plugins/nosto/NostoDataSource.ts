import type { UnknownRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { encode } from 'js-base64';

const sessionKey = 'nosto_session_id';

const newSession = 'mutation { newSession(referer: "") }';

/** A kind of event is a name in the service's schema, which stands in the document itself. */
function eventDocument(type: string): string {
  if (!/^[A-Z_]+$/.test(type)) throw new Error(`Nosto knows no event "${type}"`);
  return `mutation ($id: String!, $target: String!) {
    updateSession(by: BY_CID, id: $id, params: { event: { type: ${type}, target: $target } }) { id }
  }`;
}

const frontPage = `query ($id: String!) {
  session(id: $id) {
    pages {
      forFrontPage(params: {
        slotIds: "frontpage-nosto-2", isPreview: false, imageVersion: VERSION_8_400_400
      }) { divId resultId primary { productId name } }
    }
  }
}`;

interface Answer<Data> {
  data?: Data | null;
  errors?: { message?: string }[];
}

/** What the service recommends, by the numbers of the products. */
export interface Recommendations {
  session?: { pages?: { forFrontPage?: { primary?: { productId: string }[] }[] } } | null;
}

/** Calls that find no session share the one that is made for the first of them. */
let sessionToCome: Promise<string> | undefined;

/** The recommendation service, which learns from the products that a session looks at. */
export class NostoDataSource {
  constructor(private readonly config: { authToken?: string }) {}

  async gqlQuery<Data>({ query, variables }: { query: string; variables?: UnknownRecord }) {
    const headers = {
      Authorization: `Basic ${encode(`:${this.config.authToken}`)}`,
      'Content-Type': 'application/json',
    };
    const url = `${serviceUrl('nosto')}/v1/graphql`;
    return (await http.post<Answer<Data>>(url, { query, variables }, { headers })).data;
  }

  /** Each installation has one, for good. */
  getSessionId(): Promise<string> {
    sessionToCome ??= this.findSession().finally(() => {
      sessionToCome = undefined;
    });
    return sessionToCome;
  }

  async updateSession({ type, target }: { type: string; target: string }) {
    const variables = { id: await this.getSessionId(), target };
    return (await this.gqlQuery({ query: eventDocument(type), variables })).data;
  }

  async getRecommenations() {
    const variables = { id: await this.getSessionId() };
    return (await this.gqlQuery<Recommendations>({ query: frontPage, variables })).data;
  }

  private async findSession(): Promise<string> {
    const stored = await simpleLocalStore.get<string>(sessionKey);
    if (stored) return stored;
    const { data, errors } = await this.gqlQuery<{ newSession?: string }>({ query: newSession });
    if (!data?.newSession) throw new Error(errors?.[0]?.message ?? 'Nosto has opened no session');
    await simpleLocalStore.save(sessionKey, data.newSession);
    return data.newSession;
  }
}
