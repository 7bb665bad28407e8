using Pellack.Framework.Core;

namespace Pellack.Framework.Game;

/// <summary>A small bus of events that are named by texts, within one area of the game.</summary>
public sealed partial class Listener : Singleton<Listener>;
