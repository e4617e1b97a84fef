import { visitPages } from './visitPages';

visitPages('android');
