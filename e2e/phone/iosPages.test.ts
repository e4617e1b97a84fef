import { visitPages } from './visitPages';

visitPages('ios');
