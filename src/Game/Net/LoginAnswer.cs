using Proto.User;

namespace Brimwold;

/// <param name="IsOtherAccount">Somebody else played on this device before, or nobody.</param>
sealed record LoginAnswer(UserLoginResponse Player, bool IsOtherAccount);
