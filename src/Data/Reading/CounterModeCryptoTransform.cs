/*
 * Encrypts a running counter block by block and XORs the result with the data, so one class serves
 * both directions. TransformBlock takes its mask bytes from _xorMask and has
 * EncryptCounterThenIncrement refill it once it is spent. The position in the stream lives in
 * _used, _xorMask and the caller's own _counter array, so pieces must come in order and from one
 * thread at a time.
 */
using System.Security.Cryptography;

namespace Brimwold;

/// <summary>Encrypts and decrypts a text in pieces of any length.</summary>
public sealed class CounterModeCryptoTransform : ICryptoTransform
{
    readonly SymmetricAlgorithm _symmetricAlgorithm;
    readonly ICryptoTransform _counterEncryptor;
    readonly byte[] _counter, _xorMask;
    int _used;

    public CounterModeCryptoTransform(SymmetricAlgorithm symmetricAlgorithm, byte[] key, byte[] counter)
    {
        ArgumentNullException.ThrowIfNull(symmetricAlgorithm);
        ArgumentNullException.ThrowIfNull(key);
        ArgumentNullException.ThrowIfNull(counter);
        Check(counter, symmetricAlgorithm);
        (_symmetricAlgorithm, _counter) = (symmetricAlgorithm, counter);
        // Needs ECB without padding, as Aes128CounterMode sets it; chaining would make a mask
        // depend on earlier blocks.
        _counterEncryptor = symmetricAlgorithm.CreateEncryptor(key, new byte[InputBlockSize]);
        _xorMask = new byte[InputBlockSize];
        // Counts as spent, so the first byte fetches a mask; with 0 the first block would meet
        // zeros and stay readable.
        _used = InputBlockSize;
    }

    public int InputBlockSize => _symmetricAlgorithm.BlockSize / 8;
    public int OutputBlockSize => InputBlockSize;
    public bool CanTransformMultipleBlocks => true;
    public bool CanReuseTransform => false;

    public int TransformBlock(byte[] inputBuffer, int inputOffset, int inputCount, byte[] outputBuffer, int outputOffset)
    {
        for (int i = 0; i < inputCount; i++)
        {
            if (_used == _xorMask.Length) EncryptCounterThenIncrement();
            outputBuffer[outputOffset + i] = (byte)(inputBuffer[inputOffset + i] ^ _xorMask[_used++]);
        }
        return inputCount;
    }

    public byte[] TransformFinalBlock(byte[] inputBuffer, int inputOffset, int inputCount)
    {
        var output = new byte[inputCount];
        TransformBlock(inputBuffer, inputOffset, inputCount, output, 0);
        return output;
    }

    public void Dispose() => _counterEncryptor.Dispose();

    internal static void Check(byte[] counter, SymmetricAlgorithm algorithm)
    {
        int expected = algorithm.BlockSize / 8;
        if (counter.Length != expected) throw new ArgumentException($"Counter size must be same as block size (actual: {counter.Length}, expected: {expected})", nameof(counter));
    }

    void EncryptCounterThenIncrement()
    {
        _counterEncryptor.TransformBlock(_counter, 0, _counter.Length, _xorMask, 0);
        _used = 0;
        int i = _counter.Length;
        // Big-endian: only a byte that wraps to 0 carries to the left, so 00 FF becomes 01 00.
        while (--i >= 0 && ++_counter[i] == 0) { }
    }
}
