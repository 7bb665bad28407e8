using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using Microsoft.Win32;
using GamePad = Microsoft.Xna.Framework.Input.GamePad;

namespace Brimwold.Engine;

public enum Reachability { None, Carrier, Local }

/// <summary>Text for copying and pasting between programs.</summary>
public interface IClipboard
{
    string Text { get; set; }
}

/// <summary>The machine and the system that the program runs on.</summary>
public static class Device
{
    const int CheckEvery = 1000;

    /// <summary>Of the gamepad, in seconds.</summary>
    const float VibrationTime = .2f, VibrationStrength = .6f;

    static string? _id;
    static volatile bool _connected = true;
    static long _checked = -CheckEvery;

    /// <summary>Stays the same as long as the player's data folder does.</summary>
    public static string Id => _id ??= ReadId();

    public static string Model { get; } = ReadModel();
    public static string SystemName => RuntimeInformation.OSDescription;
    public static int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Of the system, as "zh-CN".</summary>
    public static string Language { get; } = ReadLanguage();

    /// <summary>What notches and round corners take from the edges of the screen: nothing in a window.</summary>
    public static Margins SafeArea => default;

    /// <summary>That of the system if the host brings it; otherwise the text stays in the program.</summary>
    public static IClipboard Clipboard { get; set; } = new OwnClipboard();

    /// <summary>For trying out how the game bears it: no network, not even to a server inside the program.</summary>
    public static bool SimulateOffline { get; set; }

    /// <summary>May be asked in every frame.</summary>
    public static Reachability Reachability
    {
        get
        {
            if (SimulateOffline) return Reachability.None;
            if (HttpHosts.ServesAny) return Reachability.Local;
            long now = Environment.TickCount64;
            if (now - _checked >= CheckEvery)
            {
                _checked = now;
                Task.Run(static () => _connected = NetworkInterface.GetIsNetworkAvailable());
            }
            return _connected ? Reachability.Local : Reachability.None;
        }
    }

    /// <summary>The gamepad has motors. Nothing else here vibrates.</summary>
    public static bool CanVibrate => GamePad.GetCapabilities(0) is { HasLeftVibrationMotor: true } or { HasRightVibrationMotor: true };

    public static void Vibrate()
    {
        if (!CanVibrate) return;
        GamePad.SetVibration(0, VibrationStrength, VibrationStrength);
        Timers.After(VibrationTime, static () => GamePad.SetVibration(0, 0, 0), unscaled: true);
    }

    public static bool IsWebAddress(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is ("http" or "https");

    /// <summary>Shows a page in the system's browser; false when it is no web address.</summary>
    public static bool OpenLink(string address)
    {
        if (!IsWebAddress(address))
        {
            Log.Warning($"\"{address}\" is no web address and is not opened");
            return false;
        }
        if (App.Headless) return true;
        var uri = new Uri(address);
        Task.Run(() =>
        {
            try { Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
            catch (Exception e) { Log.Warning($"{uri} cannot be opened: {e.Message}"); }
        });
        return true;
    }

    internal static void Clear() => (_id, SimulateOffline) = (null, false);

    static string ReadId()
    {
        string id = Guid.NewGuid().ToString("N");
        if (App.Options.DataFolder is not { } folder) return id;
        string path = Path.Combine(folder, "device");
        try
        {
            SafeFile.ClearWay(path);
            if (File.Exists(path) && Guid.TryParseExact(File.ReadAllText(path).Trim(), "N", out var known)) return known.ToString("N");
            SafeFile.Write(path, System.Text.Encoding.ASCII.GetBytes(id));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"{path}: {e.Message} The device has a new id until the next start"); }
        return id;
    }

    static string ReadModel()
    {
        const string linux = "/sys/devices/virtual/dmi/id/product_name";
        string? name = null;
        try
        {
            if (OperatingSystem.IsWindows()) name = Registry.GetValue(@"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS", "SystemProductName", null) as string;
            else if (File.Exists(linux)) name = File.ReadAllText(linux).Trim();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        return string.IsNullOrEmpty(name) ? OperatingSystem.IsMacOS() ? "Mac" : "PC" : name;
    }

    static string ReadLanguage()
    {
        // Elsewhere a program that is started by its icon knows no such variables.
        string? name = !OperatingSystem.IsLinux() ? Sdl.PreferredLanguage()
            : new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(v => !string.IsNullOrEmpty(v));
        // "de_DE.UTF-8"; "C" stands for no language at all.
        name = name?.Split('.', '@')[0].Replace('_', '-');
        return name is null or "" or "C" or "POSIX" ? "en-US" : name;
    }

    sealed class OwnClipboard : IClipboard
    {
        public string Text { get; set; } = "";
    }
}
