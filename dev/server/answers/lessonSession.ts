import * as api from '@/api';
import { answer } from '../answer';

answer(api.getNetworkTestEndpoints, ({ origin }) => ({
  endpoints: {
    ping_host: origin,
    file_download_endpoint: `${origin}/stand-in/speed`,
    file_upload_endpoint: `${origin}/stand-in/speed`,
  },
}));
