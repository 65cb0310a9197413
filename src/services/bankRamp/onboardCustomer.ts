/*
 * Registers a customer with the bank service in two steps: the e-mailed code is exchanged for a
 * token, and the token authorises the onboarding request. The reply is mapped to the payload that
 * starts a customer's profile, and its ID is checked before anybody can use it. This code stores
 * nothing; the caller gets the payload or an error.
 */
import { BridgeApiError } from './apiRecords';
import { BridgeXyzErrorMapper, errorToLog, requireData } from './apiReplies';
import { getBridgeXyzApi } from './bridgeXyzApi';
import { type CustomerInitializedPayload, CustomerInitializedPayloadMapper } from './customerProfile';
import { confirmEmail } from './emailOtp';

/** The service accepts no new customers. */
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

/** The ID becomes part of URL paths, so other characters could send a request elsewhere. */
const CUSTOMER_ID = /^[A-Za-z0-9_-]{1,64}$/;

/** Creates the customer for a verified e-mail address, or finds the existing one. */
export async function onboardCustomer(
  email: string,
  otp: string,
  fullName: string,
): Promise<CustomerInitializedPayload> {
  // Outside the try, because confirmEmail has already mapped its own errors. A wrong code ends
  // here, before any onboarding request.
  const token = await confirmEmail(email, otp);
  const name = 'useOnboardCustomerUseCase';
  try {
    const reply = await getBridgeXyzApi().onboardCustomer({ email, full_name: fullName }, token);
    console.log(`${name}.onboard >>> response success:${reply.success}`);
    const customer = CustomerInitializedPayloadMapper.fromApiResult(requireData(name, reply));
    // Thrown inside the try, so it is logged like a failed request. An ID such as "a/b" is
    // refused, "c1" passes.
    if (!CUSTOMER_ID.test(customer.customerId)) throw new Error(`${name}: the customer ID is malformed`);
    return customer;
  } catch (error) {
    console.error(`${name}.onboard >>> error: ${errorToLog(error)}`);
    throw OnboardCustomerErrorMapper.fromError(error as Error);
  }
}
