using System.Text;

namespace Brimwold.Engine;

/// <summary>Packs a GLSL vertex and pixel shader into the effect container that MonoGame's OpenGL side loads.</summary>
static class ShaderFile
{
    /// <summary>Inputs of the vertex shader by the numbers that the container gives them.</summary>
    public enum Usage : byte { Position = 0, Color = 1, TextureCoordinate = 2 }

    public readonly record struct Attribute(string Name, Usage Usage, int Index = 0);

    /// <summary>The vertex shader gets one vec4 parameter, "View", as vs_uniforms_vec4[0]; the pixel shader its pictures as ps_s0, ps_s1 …</summary>
    public static byte[] Pack(string vertex, string pixel, int pictures, params ReadOnlySpan<Attribute> attributes)
    {
        var stream = new MemoryStream();
        using var w = new BinaryWriter(stream, Encoding.UTF8);
        w.Write("MGFX"u8);
        w.Write((byte)11);
        w.Write((byte)0);
        w.Write(1);

        // One constant buffer of 16 bytes, which holds parameter 0.
        w.Write(1);
        w.Write("vs_uniforms_vec4");
        w.Write((short)16);
        w.Write(1);
        w.Write(0);
        w.Write((ushort)0);

        w.Write(2);
        Code(w, isVertex: false, pixel);
        w.Write((byte)pictures);
        for (int i = 0; i < pictures; i++)
        {
            // Kind 2D, place of texture and sampler, no fixed state, name, parameter.
            w.Write([0, (byte)i, (byte)i, 0]);
            w.Write($"ps_s{i}");
            w.Write((byte)1);
        }
        w.Write((byte)0);
        w.Write((byte)0);

        Code(w, isVertex: true, vertex);
        w.Write((byte)0);
        w.Write([1, 0]);
        w.Write((byte)attributes.Length);
        foreach (var a in attributes)
        {
            w.Write(a.Name);
            w.Write((byte)a.Usage);
            w.Write((byte)a.Index);
            w.Write((short)0);
        }

        w.Write(2);
        Parameter(w, "View", kind: 1, type: 3, rows: 1, columns: 4);
        w.Write(new byte[16]);
        Parameter(w, "Picture", kind: 3, type: 7, rows: 0, columns: 0);

        // One technique with one pass: vertex shader 1, pixel shader 0, no render states.
        w.Write(1);
        w.Write("Main");
        w.Write(0);
        w.Write(1);
        w.Write("");
        w.Write(0);
        w.Write(1);
        w.Write(0);
        w.Write(new byte[3]);
        w.Write("MGFX"u8);
        w.Flush();
        return stream.ToArray();
    }

    static void Code(BinaryWriter w, bool isVertex, string glsl)
    {
        w.Write(isVertex);
        w.Write("sprite.glsl");
        w.Write("main");
        var text = Encoding.ASCII.GetBytes(glsl);
        w.Write(text.Length);
        w.Write(text);
    }

    static void Parameter(BinaryWriter w, string name, byte kind, byte type, byte rows, byte columns)
    {
        w.Write(kind);
        w.Write(type);
        w.Write(name);
        w.Write("");
        w.Write(0);
        w.Write(rows);
        w.Write(columns);
        w.Write(0);
        w.Write(0);
    }
}
