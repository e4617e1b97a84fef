/** The platform kit's container: its content, or that it is loading, has failed, or has nothing to show. */
export { StatusLayout as Layout } from '@plovista/app/ui/StatusLayout';
