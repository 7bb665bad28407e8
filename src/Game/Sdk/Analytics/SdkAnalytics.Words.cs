/*
 * Fixed texts for the step, result and error_code arguments of the Track methods, so that
 * different features spell them alike.
 */
namespace Brimwold;

// Steps, results and reasons that events carry.
public sealed partial class SdkAnalytics
{
    /// <summary>
    /// Some are more than labels: Track_Ad clears the advert flag when step equals Const_Reward,
    /// and Unknown returns Const_Null by default, so a change here can reach logic too.
    /// </summary>
    public const string
        Const_Show = "SHOW", Const_Click = "CLICK", Const_Close = "CLOSE", Const_Reward = "REWARD", Const_Result = "RESULT",
        Const_Success = "SUCCESS", Const_Fail = "FAIL", Const_Null = "NULL", Const_Diamond = "DIAMOND",
        Const_Diamond_Not_Enough = "DIAMOND_NOT_ENOUGH", Const_GOLD_Not_Enough = "GOLD_NOT_ENOUGH", Const_DNA_Not_Enough = "DNA_NOT_ENOUGH",
        Const_Count_Not_Enough = "COUNT_NOT_ENOUGH", Const_Power_Not_Enough = "POWER_NOT_ENOUGH",
        Const_Scroll_Not_Enough = "SCROLL_NOT_ENOUGH", Const_Level_Max = "LEVEL_MAX", Const_Ad_Not_Ready = "AD_NOT_READY",
        Const_Cant_Open_Box = "CANTOPENBOX",
        Const_IAP_FINISH_SERVER = "FINISH_SERVER",
        Const_Guide_Group_Start = "START", Const_Guide_HangUp = "HANGUP", Const_Guide_Resume = "RESUME",
        Const_Guide_Finish_Single = "FINISH_SINGLE", Const_Guide_Finish_Group = "FINISH_GROUP", Const_Guide_Finish_Group_Close = "FINISH_GROUP_CLOSE";
}
