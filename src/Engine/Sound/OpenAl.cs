/*
 * Binds the native OpenAL functions by which SoundDevice and Voice play sound. A device is opened
 * first, then a context is created on it and made current; the calls for listener, sources and
 * buffers act on that current context. Closing goes the other way round: no current context,
 * destroy it, close the device.
 */
using System.Runtime.InteropServices;

namespace Brimwold.Engine;

/// <summary>The calls of the sound library that the engine needs.</summary>
static unsafe partial class OpenAl
{
    const string Library = "openal";

    /// <summary>
    /// Connected and Headphones belong to the device and its context, the others to listener,
    /// sources and buffers.
    /// </summary>
    public const int
        SourceRelative = 0x202, Pitch = 0x1003, Position = 0x1004, Looping = 0x1007, Buffer = 0x1009, Gain = 0x100A, State = 0x1010,
        Playing = 0x1012, BuffersProcessed = 0x1016, SampleOffset = 0x1025,
        MonoFloat = 0x10010, StereoFloat = 0x10011, Connected = 0x313, Headphones = 0x1992;

    /// <summary>
    /// A null name asks for the default device; 0 comes back when none could be opened.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcOpenDevice")] public static partial nint OpenDevice(byte* name);
    [LibraryImport(Library, EntryPoint = "alcCloseDevice")] public static partial byte CloseDevice(nint device);
    [LibraryImport(Library, EntryPoint = "alcGetIntegerv")] public static partial void Ask(nint device, int what, int count, int* values);
    /// <summary>
    /// The attributes are pairs of key and value, ended by a 0.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alcCreateContext")] public static partial nint CreateContext(nint device, int* attributes);
    [LibraryImport(Library, EntryPoint = "alcDestroyContext")] public static partial void DestroyContext(nint context);
    [LibraryImport(Library, EntryPoint = "alcMakeContextCurrent")] public static partial byte UseContext(nint context);

    [LibraryImport(Library, EntryPoint = "alListenerf")] public static partial void SetListener(int what, float value);
    [LibraryImport(Library, EntryPoint = "alGenSources")] public static partial void MakeSources(int count, uint* sources);
    /// <summary>
    /// The type of the value picks the native function: a gain written as 1 instead of 1f would go
    /// to alSourcei.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSourcei")] public static partial void Set(uint source, int what, int value);
    [LibraryImport(Library, EntryPoint = "alSourcef")] public static partial void Set(uint source, int what, float value);
    [LibraryImport(Library, EntryPoint = "alSource3f")] public static partial void Set(uint source, int what, float x, float y, float z);
    [LibraryImport(Library, EntryPoint = "alGetSourcei")] public static partial void Get(uint source, int what, int* value);
    [LibraryImport(Library, EntryPoint = "alSourcePlay")] public static partial void Play(uint source);
    /// <summary>
    /// Marks all queued buffers as processed, so that they can be unqueued at once.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSourceStop")] public static partial void Stop(uint source);
    [LibraryImport(Library, EntryPoint = "alSourceQueueBuffers")] public static partial void Queue(uint source, int count, uint* buffers);
    /// <summary>
    /// Only processed buffers can be taken off, so ask for BuffersProcessed first.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alSourceUnqueueBuffers")] public static partial void Unqueue(uint source, int count, uint* buffers);

    [LibraryImport(Library, EntryPoint = "alGenBuffers")] public static partial void MakeBuffers(int count, uint* buffers);
    /// <summary>
    /// The size is in bytes: 22050 floats are 88200. The samples are copied, so their array may be
    /// used again right after the call.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "alBufferData")] public static partial void Fill(uint buffer, int format, float* samples, int bytes, int rate);
}
