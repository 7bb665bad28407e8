using System.Diagnostics;
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Shader = Microsoft.Xna.Framework.Graphics.Effect;

namespace Brimwold.Engine;

/// <summary>
/// Gathers quads of a whole picture in one stream and sends them in as few calls as there are sets of textures.
/// </summary>
sealed class Batch : IDisposable
{
    /// <summary>The strongest of what lies on a pixel, instead of one over the other.</summary>
    public static readonly BlendState Strongest = new()
    {
        ColorBlendFunction = BlendFunction.Max, AlphaBlendFunction = BlendFunction.Max,
        ColorSourceBlend = Blend.One, ColorDestinationBlend = Blend.One, AlphaSourceBlend = Blend.One, AlphaDestinationBlend = Blend.One,
    };

    /// <summary>A little sharper than smooth where pictures are shown smaller; of the smaller copies only those whose gaps keep neighbours apart.</summary>
    static readonly SamplerState Sampler = new()
    {
        Filter = TextureFilter.Linear, AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp,
        MipMapLevelOfDetailBias = -.4f, MaxMipLevel = 2,
    };

    const int MostQuads = 1 << 14;

    /// <summary>A run of quads that share one set of textures.</summary>
    struct Run
    {
        public int FirstQuad, FirstTexture, TextureCount;
    }

    readonly GraphicsDevice _device;
    readonly Shader _shader;
    // Two in turn: the card has long drawn from the one that is written again. To renew one costs more than the drawing.
    DynamicVertexBuffer _buffer, _other;
    readonly IndexBuffer _indices;
    readonly Vertex[] _vertices = new Vertex[MostQuads * 4];
    readonly List<Run> _runs = [];
    readonly List<Texture> _textures = [];
    int _quads;
    // Quads that the buffer on the card holds already.
    int _sent;
    Texture? _last;
    uint _lastSlot;

    /// <summary>Time in which the card took pictures and what was drawn, since the program began.</summary>
    public static TimeSpan Sending { get; internal set; }

    public Batch(GraphicsDevice device)
    {
        _device = device;
        _shader = new Shader(device, BatchShader.Pack());
        _buffer = new DynamicVertexBuffer(device, typeof(Vertex), _vertices.Length, BufferUsage.WriteOnly);
        _other = new DynamicVertexBuffer(device, typeof(Vertex), _vertices.Length, BufferUsage.WriteOnly);
        _indices = new IndexBuffer(device, IndexElementSize.ThirtyTwoBits, MostQuads * 6, BufferUsage.WriteOnly);
        var indices = new int[MostQuads * 6];
        for (int quad = 0, i = 0; quad < MostQuads; quad++)
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                indices[i++] = quad * 4 + corner;
        _indices.SetData(indices);
    }

    /// <summary>Room for one quad, corners in turn round it. The slot of its texture has to go into the values of each.</summary>
    public Span<Vertex> Quad(Texture? texture, out uint slot)
    {
        if (_quads == MostQuads) Flush();
        if (_runs.Count == 0) _runs.Add(default);
        slot = texture == null ? BatchShader.NoTexture : texture == _last ? _lastSlot : Slot(texture);
        return _vertices.AsSpan(_quads++ * 4, 4);
    }

    /// <summary>The area round everything gathered so far.</summary>
    public (Vector2 Min, Vector2 Max) Bounds()
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly var vertex in _vertices.AsSpan(0, _quads * 4)) (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        return (min, max);
    }

    /// <summary>Sends everything gathered so far to the current target.</summary>
    /// <param name="origin">The pixel that is the upper left corner of the target.</param>
    public void Flush(Vector2 origin = default, BlendState? blend = null)
    {
        long start = Stopwatch.GetTimestamp();
        if (_quads > 0) Send(origin, blend ?? BlendState.AlphaBlend);
        Sending += Stopwatch.GetElapsedTime(start);
        Drop();
    }

    public void Drop()
    {
        _quads = 0;
        _runs.Clear();
        _textures.Clear();
        _last = null;
    }

    uint Slot(Texture texture)
    {
        var run = _runs[^1];
        int slot = 0;
        while (slot < run.TextureCount && _textures[run.FirstTexture + slot] != texture) slot++;
        if (slot == run.TextureCount)
        {
            if (slot == BatchShader.Slots)
            {
                run = new Run { FirstQuad = _quads, FirstTexture = _textures.Count };
                _runs.Add(run);
                slot = 0;
            }
            _textures.Add(texture);
            run.TextureCount++;
            _runs[^1] = run;
        }
        _last = texture;
        return _lastSlot = (uint)slot;
    }

    void Send(Vector2 origin, BlendState blend)
    {
        foreach (var texture in _textures) texture.Prepare();
        // Behind what the card may still be drawing.
        if (_sent + _quads > MostQuads) (_buffer, _other, _sent) = (_other, _buffer, 0);
        int stride = _buffer.VertexDeclaration.VertexStride;
        _buffer.SetData(_sent * 4 * stride, _vertices, 0, _quads * 4, stride, _sent == 0 ? SetDataOptions.None : SetDataOptions.NoOverwrite);
        _device.SetVertexBuffer(_buffer);
        _device.Indices = _indices;
        _device.BlendState = blend;
        _device.RasterizerState = RasterizerState.CullNone;
        _device.DepthStencilState = DepthStencilState.None;
        var view = _device.Viewport;
        _shader.Parameters["View"].SetValue(new Vector4(2f / view.Width, -2f / view.Height, -1 - 2 * origin.X / view.Width, 1 + 2 * origin.Y / view.Height));
        for (int i = 0; i < _runs.Count; i++)
        {
            var run = _runs[i];
            int end = i + 1 < _runs.Count ? _runs[i + 1].FirstQuad : _quads;
            if (end == run.FirstQuad) continue;
            _shader.CurrentTechnique.Passes[0].Apply();
            for (int slot = 0; slot < BatchShader.Slots; slot++)
            {
                _device.Textures[slot] = slot < run.TextureCount ? _textures[run.FirstTexture + slot].Find() : null;
                _device.SamplerStates[slot] = Sampler;
            }
            _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, (_sent + run.FirstQuad) * 6, (end - run.FirstQuad) * 2);
        }
        _sent += _quads;
    }

    public void Dispose()
    {
        _shader.Dispose();
        _buffer.Dispose();
        _other.Dispose();
        _indices.Dispose();
    }
}
