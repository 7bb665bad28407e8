using Brimwold.UI;

namespace Brimwold;

/// <summary>The stick with which the hero is steered.</summary>
public sealed partial class JoystickCtrl : UIBase;
