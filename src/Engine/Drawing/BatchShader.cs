using System.Text;

namespace Brimwold.Engine;

/// <summary>
/// The one shader behind everything that is drawn. Grey and flash come with the vertices, and two textures are bound at once, so that
/// they hardly break a batch.
/// </summary>
static class BatchShader
{
    /// <summary>More would save calls, but a software renderer reads all of them for each pixel, whichever it shows.</summary>
    public const int Slots = 2;

    /// <summary>Instead of a texture: plain white.</summary>
    public const int NoTexture = 255;

    const string Vertex = """
        uniform vec4 vs_uniforms_vec4[1];
        uniform vec4 posFixup;
        attribute vec4 place, colour, flashed, values;
        varying vec4 picture, tint, flash;
        void main() {
          gl_Position = vec4(place.xy * vs_uniforms_vec4[0].xy + vs_uniforms_vec4[0].zw, 0.0, 1.0);
          gl_Position.y *= posFixup.y;
          gl_Position.xy += posFixup.zw;
          picture = vec4(place.zw, values.x * 255.0, values.y);
          tint = colour;
          flash = flashed;
        }
        """;

    public static byte[] Pack() => ShaderFile.Pack(Vertex, Pixel(), Slots,
        new("place", ShaderFile.Usage.Position), new("colour", ShaderFile.Usage.Color),
        new("flashed", ShaderFile.Usage.Color, 1), new("values", ShaderFile.Usage.Color, 2));

    static string Pixel()
    {
        var text = new StringBuilder();
        for (int i = 0; i < Slots; i++) text.Append($"uniform sampler2D ps_s{i};\n");
        text.Append("""
            varying vec4 picture, tint, flash;
            void main() {
              vec4 c;

            """);
        for (int i = 0; i < Slots; i++) text.Append($"  if (picture.z < {i}.5) c = texture2D(ps_s{i}, picture.xy); else\n");
        // A cool grey: beside blue, an even one looks brown.
        text.Append("""
              c = vec4(1.0);
              c *= tint;
              c.rgb = mix(c.rgb, dot(c.rgb, vec3(0.3, 0.59, 0.11)) * vec3(0.72, 0.78, 1.0), picture.w);
              c.rgb = mix(c.rgb, flash.rgb * c.a, flash.a);
              gl_FragColor = c;
            }
            """);
        return text.ToString();
    }
}
