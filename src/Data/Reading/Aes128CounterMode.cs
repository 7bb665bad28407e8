using System.Security.Cryptography;

namespace Brimwold;

/// <summary>AES as a stream: each block of the text meets its encrypted number, so encrypting and decrypting are the same.</summary>
/// <param name="counter">The number of the first block. It goes on counting for whoever has given it.</param>
public sealed class Aes128CounterMode : SymmetricAlgorithm
{
    readonly byte[] _counter;
    readonly Aes _aes = Aes.Create();

    public Aes128CounterMode(byte[] counter)
    {
        ArgumentNullException.ThrowIfNull(counter);
        CounterModeCryptoTransform.Check(counter, _aes);
        (_counter, _aes.Mode, _aes.Padding) = (counter, CipherMode.ECB, PaddingMode.None);
    }

    public override ICryptoTransform CreateEncryptor(byte[] rgbKey, byte[]? rgbIV) => new CounterModeCryptoTransform(_aes, rgbKey, _counter);
    public override ICryptoTransform CreateDecryptor(byte[] rgbKey, byte[]? rgbIV) => new CounterModeCryptoTransform(_aes, rgbKey, _counter);
    public override void GenerateKey() => _aes.GenerateKey();

    /// <summary>The counter takes its place.</summary>
    public override void GenerateIV() { }

    protected override void Dispose(bool disposing)
    {
        if (disposing) _aes.Dispose();
        base.Dispose(disposing);
    }
}
