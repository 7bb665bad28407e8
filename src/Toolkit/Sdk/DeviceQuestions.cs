namespace Brimwold;

/// <summary>What the game was made for, and the shape of the screen.</summary>
public static class DeviceQuestions
{
    const float FringeHeight = -80;

    extension(ATTManager manager)
    {
        // Advertisers do not get to know the device.
        public bool HasGranted() => false;
        public string GetAdvertisementId() => "";
    }

    extension(PlatformHelper)
    {
        // Other parts of the game ask what it was made for, not where it runs.
        public static bool IsEditor() => false;
        public static bool IsAndroid() => true;
        public static bool IsIOS() => false;

        /// <summary>Of one family of phones; -1 on all others.</summary>
        public static int GetOSCode()
        {
            const string family = "iOS ";
            string system = PlatformHelper.GetOperationSystem();
            if (!system.Contains(family, StringComparison.Ordinal)) return -1;
            return int.TryParse(system.Replace(family, "", StringComparison.Ordinal).Split('.')[0], out int code) ? code : 0;
        }
        public static float GetFringeHeight() => PlatformHelper.IsFringe() ? FringeHeight : 0;
    }
}
