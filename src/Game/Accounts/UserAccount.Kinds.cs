namespace Quarn.CNUser;

public sealed partial class UserAccount
{
    public enum UserLoginState { Logout, Logedin }

    /// <summary>How old the player is; unknown until he has shown it. The account service uses the same numbers.</summary>
    public enum AgeLevel { Unknown, Under8, Under16, Under18, Adult }

    /// <summary>Only kept.</summary>
    public enum GameLevel { Starter, Low_Level, Middle_Level, High_Level, Master, Almighty, God }
}
