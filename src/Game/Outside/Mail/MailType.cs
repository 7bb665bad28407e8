/*
 * Names the numbers the service sends; MailData casts them unchecked, so they must stay.
 */
namespace Brimwold;

public enum MailType { eRewardMail = 1, eNormalMail = 2, eForcePopMail = 3, eInvalidMail = 4 }
