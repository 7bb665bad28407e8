/*
 * Uses the base driver's behaviour unchanged, reporting under the channel type's name.
 */
namespace Brimwold;

public sealed class AndroidRewardedDriver : BaseAdsDriver_CN
{
    protected override string _platName => $"{PlatformHelper.GetPlatformType()}";
}
