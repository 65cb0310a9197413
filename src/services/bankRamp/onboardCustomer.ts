import { BridgeApiError } from './apiRecords';
import { BridgeXyzErrorMapper, errorToLog, requireData } from './apiReplies';
import { getBridgeXyzApi } from './bridgeXyzApi';
import { type CustomerInitializedPayload, CustomerInitializedPayloadMapper } from './customerProfile';
import { confirmEmail } from './emailOtp';

/** The service takes nobody new. */
export class RegistrationRestrictedError extends Error {
  override readonly name = 'RegistrationRestrictedError';
}

export const OnboardCustomerErrorMapper = {
  getErrorCode: BridgeXyzErrorMapper.getErrorCode,
  getErrorMessage: BridgeXyzErrorMapper.getErrorMessage,

  fromError: (error: Error): Error =>
    OnboardCustomerErrorMapper.getErrorCode(error) === BridgeApiError.SERVICE_TERMINATED
      ? new RegistrationRestrictedError(OnboardCustomerErrorMapper.getErrorMessage(error) ?? error.message)
      : error,
};

/** It becomes a part of paths: anything else could lead a request elsewhere. */
const CUSTOMER_ID = /^[A-Za-z0-9_-]{1,64}$/;

/** Makes the customer of an address that a code has proved, or finds the one that it has. */
export async function onboardCustomer(
  email: string,
  otp: string,
  fullName: string,
): Promise<CustomerInitializedPayload> {
  const token = await confirmEmail(email, otp);
  const name = 'useOnboardCustomerUseCase';
  try {
    const reply = await getBridgeXyzApi().onboardCustomer({ email, full_name: fullName }, token);
    console.log(`${name}.onboard >>> response success:${reply.success}`);
    const customer = CustomerInitializedPayloadMapper.fromApiResult(requireData(name, reply));
    if (!CUSTOMER_ID.test(customer.customerId)) throw new Error(`${name}: the customer ID is malformed`);
    return customer;
  } catch (error) {
    console.error(`${name}.onboard >>> error: ${errorToLog(error)}`);
    throw OnboardCustomerErrorMapper.fromError(error as Error);
  }
}
