import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';

/** The newest posts of an account. */
export class InstaFeedDataSource {
  constructor(private readonly config: { websiteURL?: string }) {}

  async getInstaFeedPosts() {
    const query = new URLSearchParams({ fu: '0', limit: '8', account: this.config.websiteURL ?? '' });
    const { data } = await http.get(`${serviceUrl('instafeed')}/feed/v4?${query}`);
    return { data };
  }
}
