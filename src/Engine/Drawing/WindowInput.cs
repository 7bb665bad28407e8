using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>
/// Passes on what the player does, straight from the window library: MonoGame asks for the mouse once a frame, and a quick tap
/// between two questions would be lost.
/// </summary>
static unsafe class WindowInput
{
    enum Kind
    {
        KeyDown = 0x300, KeyUp = 0x301, Text = 0x303, MouseMove = 0x400, MouseDown = 0x401, MouseUp = 0x402, Wheel = 0x403,
        PadDown = 0x603, PadUp = 0x604, FingerDown = 0x700, FingerUp = 0x701, FingerMove = 0x702,
    }

    const uint MouseOfFingers = uint.MaxValue;
    const int LeftButton = 1, AltKeys = 0x300;

    // The system's numbers of the fingers on the screen; the place in the list, from 1, is the pointer's id.
    static readonly List<long> Fingers = [];
    static Action _fullScreen = () => { };

    /// <param name="fullScreen">Called for Alt+Enter.</param>
    public static void Open(Action fullScreen)
    {
        _fullScreen = fullScreen;
        Sdl.AddEventWatch(&Watch, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Watch(nint data, byte* e)
    {
        // Nothing may be thrown into foreign code.
        try { Take((Kind)At<int>(e, 0), e); }
        catch (Exception problem) { Log.Exception(problem, nameof(WindowInput)); }
        return 0;
    }

    /// <summary>The numbers are the places of the fields in the library's event.</summary>
    static void Take(Kind kind, byte* e)
    {
        switch (kind)
        {
            case Kind.MouseMove when At<uint>(e, 12) != MouseOfFingers: Input.PointerMove(Input.Mouse, Mouse(e)); break;
            case Kind.MouseDown when At<uint>(e, 12) != MouseOfFingers && e[16] == LeftButton: Input.PointerDown(Input.Mouse, Mouse(e)); break;
            case Kind.MouseUp when At<uint>(e, 12) != MouseOfFingers && e[16] == LeftButton: Input.PointerUp(Input.Mouse, Mouse(e)); break;
            case Kind.Wheel: Input.Wheel(At<float>(e, 32)); break;
            case Kind.FingerDown: Input.PointerDown(Finger(e), Touch(e)); break;
            case Kind.FingerMove: Input.PointerMove(Finger(e), Touch(e)); break;
            case Kind.FingerUp:
                int finger = Finger(e);
                Fingers[finger - 1] = -1;
                Input.PointerUp(finger, Touch(e));
                break;
            case Kind.KeyDown when (At<ushort>(e, 24) & AltKeys) != 0 && Key(e) == Engine.Key.Enter:
                if (e[13] == 0) App.Post(_fullScreen);
                break;
            case Kind.KeyDown: Input.KeyDown(Key(e)); break;
            case Kind.KeyUp: Input.KeyUp(Key(e)); break;
            case Kind.Text when Marshal.PtrToStringUTF8((nint)(e + 12)) is { Length: > 0 } text: Input.Typed(text); break;
            case Kind.PadDown when e[12] < 10: Input.KeyDown(Engine.Key.Pad0 + e[12]); break;
            case Kind.PadUp when e[12] < 10: Input.KeyUp(Engine.Key.Pad0 + e[12]); break;
        }
    }

    static T At<T>(byte* e, int offset) where T : unmanaged => Unsafe.ReadUnaligned<T>(e + offset);

    static Vector2 Mouse(byte* e) => Screen.FromWindow(At<int>(e, 20), At<int>(e, 24));

    static Vector2 Touch(byte* e) => Screen.FromWindow(At<float>(e, 24) * Screen.WindowWidth, At<float>(e, 28) * Screen.WindowHeight);

    static int Finger(byte* e)
    {
        long id = At<long>(e, 16);
        int i = Fingers.IndexOf(id);
        if (i < 0) i = Fingers.IndexOf(-1);
        if (i < 0) { i = Fingers.Count; Fingers.Add(id); }
        Fingers[i] = id;
        return i + 1;
    }

    static Key Key(byte* e) => Keys.Of(At<int>(e, 16), At<int>(e, 20));
}
