namespace Brimwold;

/// <summary>Which parts of the guide are done, and which come next.</summary>
public static class GuideProgress
{
    extension(GuideDataModule guide)
    {
        /// <param name="text">Numbers of groups that are done, with "|" between them.</param>
        public void InitCompletedGuideList(string text)
        {
            guide._over.Clear();
            foreach (string part in text.Split('|'))
                if (int.TryParse(part, out int group)) guide._over.Add(group);
        }

        /// <summary>A group that is not done begins when this mission is passed.</summary>
        public bool IsGuideControllLevel(int pvelevel) => guide._missions.TryGetValue(pvelevel, out var group) && !guide.IsGuideOver(group.Group);
    }

    extension(GuideGroup group)
    {
        public int GuideCount => group.AllGuide.Count;
    }
}

/// <summary>For steps on the main screen that need nothing but their panel.</summary>
public sealed class GuideActions_MainUI : GuideActionBase
{
    public override void DoAction(GuideData step) { }
}
