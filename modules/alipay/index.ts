import { requireNativeModule } from 'expo';

type Alipay = {
  /** Hands a signed order to the Alipay app, which comes back through the scheme. Only Android knows the sandbox. */
  pay: (order: string, scheme: string, isSandbox: boolean) => Promise<{ resultStatus: string; result: string }>;
};

export const pay: Alipay['pay'] = (...order) => requireNativeModule<Alipay>('Alipay').pay(...order);
