using System.Buffers.Binary;

namespace Engine.Sound;

/// <summary>Lossless audio compression to about half the size: linear prediction, with Rice-coded residuals.</summary>
static class PackedSound
{
    const uint Mark = 0x31535747;
    const int HeaderSize = 12, Block = 1024;

    /// <summary>A residual whose unary prefix would be longer than this is stored verbatim.</summary>
    const int LongestRun = 24, FullBits = 24;

    public static byte[] Pack(Samples samples)
    {
        int[][] planes = Split(samples);
        var bits = new BitWriter(samples.Values.Length + HeaderSize);
        for (int start = 0; start < samples.Length; start += Block)
            foreach (int[] plane in planes) Pack(plane, start + 3, Math.Min(Block, samples.Length - start), bits);
        byte[] packed = bits.Finish();
        BinaryPrimitives.WriteUInt32LittleEndian(packed, Mark);
        BinaryPrimitives.WriteInt32LittleEndian(packed.AsSpan(4), samples.Channels);
        BinaryPrimitives.WriteInt32LittleEndian(packed.AsSpan(8), samples.Values.Length);
        return packed;
    }

    /// <summary>Decodes packed samples; null if the data is damaged.</summary>
    public static Samples? Unpack(byte[] packed)
    {
        if (packed.Length < HeaderSize || BinaryPrimitives.ReadUInt32LittleEndian(packed) != Mark) return null;
        int channels = BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(4)),
            count = BinaryPrimitives.ReadInt32LittleEndian(packed.AsSpan(8));
        if (channels is not (1 or 2) || count < 0 || count % channels != 0 || count / 8 > packed.Length) return null;
        short[] values = new short[count];
        int[] lefts = new int[Block + 3], rights = new int[Block + 3];
        var bits = new BitReader(packed, HeaderSize);
        for (int start = 0; start < count; start += Block * channels)
        {
            int length = Math.Min(Block, (count - start) / channels);
            if (!Unpack(lefts, length, ref bits) || channels == 2 && !Unpack(rights, length, ref bits)) return null;
            var to = values.AsSpan(start);
            if (channels == 1) for (int i = 0; i < length; i++) to[i] = (short)lefts[i + 3];
            else
            {
                for (int i = 0; i < length; i++)
                {
                    int right = lefts[i + 3] - (rights[i + 3] >> 1);
                    to[i * 2] = (short)(rights[i + 3] + right);
                    to[i * 2 + 1] = (short)right;
                }
            }
        }
        return bits.IsAtEnd ? new Samples(values, channels) : null;
    }

    /// <summary>One row for mono; mid and side rows for stereo. Each is preceded by three zeros.</summary>
    static int[][] Split(Samples samples)
    {
        short[] values = samples.Values;
        int[][] planes = new int[samples.Channels][];
        for (int i = 0; i < planes.Length; i++) planes[i] = new int[samples.Length + 3];
        for (int i = 0; i < samples.Length; i++)
        {
            if (planes.Length == 1) planes[0][i + 3] = values[i];
            else
            {
                int difference = values[i * 2] - values[i * 2 + 1];
                planes[0][i + 3] = values[i * 2 + 1] + (difference >> 1);
                planes[1][i + 3] = difference;
            }
        }
        return planes;
    }

    static void Pack(int[] plane, int start, int length, BitWriter bits)
    {
        int order = 0;
        long least = long.MaxValue;
        for (int tried = 0; tried <= 3; tried++)
        {
            long sum = 0;
            for (int i = start; i < start + length; i++) sum += Fold(plane[i] - Expect(tried, plane[i - 1], plane[i - 2], plane[i - 3]));
            if (sum < least)
            {
                least = sum;
                order = tried;
            }
        }
        int low = 0;
        while (low < 20 && (long)length << (low + 1) <= least) low++;
        bits.Write((uint)(order << 5 | low), 7);
        for (int i = start; i < start + length; i++)
        {
            uint distance = Fold(plane[i] - Expect(order, plane[i - 1], plane[i - 2], plane[i - 3]));
            int run = (int)(distance >> low);
            if (run < LongestRun) bits.Write(1ul << low | distance & ((1u << low) - 1), run + 1 + low);
            else bits.Write(1ul << FullBits | distance, LongestRun + 1 + FullBits);
        }
    }

    /// <summary>Decodes a block. The row still ends with the last three samples of the previous one.</summary>
    static bool Unpack(int[] row, int length, ref BitReader bits)
    {
        int third = row[^3];
        int second = row[^2];
        int last = row[^1];
        uint kind = (uint)(bits.Peek() >> 57);
        bits.Skip(7);
        int order = (int)kind >> 5, low = (int)kind & 31;
        if (low > 20) return false;
        for (int i = 3; i < length + 3; i++)
        {
            ulong next = bits.Peek();
            int run = System.Numerics.BitOperations.LeadingZeroCount(next);
            if (run > LongestRun) return false;
            int size = run == LongestRun ? FullBits : low;
            uint distance = (uint)(next >> (63 - run - size)) & ((1u << size) - 1);
            if (run < LongestRun) distance |= (uint)run << low;
            bits.Skip(run + 1 + size);
            int value = Expect(order, last, second, third) + ((int)(distance >> 1) ^ -(int)(distance & 1));
            third = second;
            second = last;
            last = value;
            row[i] = value;
        }
        return true;
    }

    /// <summary>The fixed polynomial predictor of an order from 0 to 3.</summary>
    static int Expect(int order, int last, int second, int third) => order switch
    {
        0 => 0,
        1 => last,
        2 => 2 * last - second,
        _ => 3 * (last - second) + third,
    };

    /// <summary>Zigzag encoding, which maps small residuals of either sign to small numbers.</summary>
    static uint Fold(int distance) => (uint)(distance << 1 ^ distance >> 31);

    sealed class BitWriter(int roughSize)
    {
        byte[] bytes = new byte[roughSize + 16];
        long position = HeaderSize * 8;

        /// <summary>Writes at most 56 bits.</summary>
        public void Write(ulong value, int count)
        {
            int at = (int)(position >> 3);
            if (at + 8 > bytes.Length) Array.Resize(ref bytes, bytes.Length * 2);
            var place = bytes.AsSpan(at);
            ulong known = BinaryPrimitives.ReadUInt64BigEndian(place);
            BinaryPrimitives.WriteUInt64BigEndian(place, known | value << (64 - count - (int)(position & 7)));
            position += count;
        }

        public byte[] Finish() => bytes[..(int)((position + 7) >> 3)];
    }

    struct BitReader(byte[] bytes, int start)
    {
        long position = start * 8L;

        public readonly bool IsAtEnd => (position + 7) >> 3 == bytes.Length;

        /// <summary>At least the next 57 bits, most significant first; zeros after the end.</summary>
        public readonly ulong Peek()
        {
            int at = (int)(position >> 3);
            ulong next = 0;
            if (at + 8 <= bytes.Length) next = BinaryPrimitives.ReadUInt64BigEndian(bytes.AsSpan(at));
            else for (int i = at; i < at + 8; i++) next = next << 8 | (i < bytes.Length ? bytes[i] : 0u);
            return next << (int)(position & 7);
        }

        public void Skip(int count) => position += count;
    }
}
