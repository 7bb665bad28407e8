using Brimwold.UI;

namespace Brimwold;

/// <summary>The choice of a skill for a level-up. The world stands still meanwhile.</summary>
public sealed class SkillLearnUICtrl : UIBase
{
    public sealed record SkillLearnUIParam;
}
