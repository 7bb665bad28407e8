/*
 * Holds the parts of one tab, where SetLock keeps exactly one of the two lock nodes visible.
 */
using Brimwold.UI;

namespace Brimwold;

/// <summary>A tab of the main screen.</summary>
public sealed class MainDownItemCtrl : Component
{
    public RedNodeCtrl m_redCtrl = null!;
    public Node m_lockNode = null!, m_unlockNode = null!;
    public ButtonCtrl Button = null!;

    public void SetLock(bool locked) => (m_lockNode.Active, m_unlockNode.Active) = (locked, !locked);
}
