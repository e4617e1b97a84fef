import shop from '../shop.json';

const templateTag = 'plovista-v3-26-01-12.0930';
const templateVersion = `3.0.0-${templateTag}`;

/** Which build of which app this is, as the platform's services ask for it. */
export const buildMetadata = {
  appname: 'Halvorn Company',
  template_tag: templateTag,
  template_branch: '',
  template_version: templateVersion,
  sdk_id: '7210',
  sdk_version: templateVersion,
  package_name: shop.packageName,
};
