/*
 * Carries the login-day total that LimitGiftPackA compares with its target.
 */
namespace Brimwold;

public sealed record LoginTotalTriggerArgs(int loginTotalDays);
