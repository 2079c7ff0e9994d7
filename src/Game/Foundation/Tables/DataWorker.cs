using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;

/// <summary>
/// A growable byte buffer with a read position, for compiled tables and small records. Numbers are little-endian; lists and strings are
/// prefixed by their length, and strings are Latin-1. Reading past the end throws, except that a string is truncated.
/// </summary>
public sealed class DataWorker
{
    readonly List<byte> data;
    int readIndex;

    public DataWorker() => data = [];

    /// <summary>Reserves capacity, in bytes.</summary>
    public DataWorker(int initLength) => data = new(initLength);

    public DataWorker(IEnumerable<byte> bytes) => data = [.. bytes];

    public DataWorker(string hexStringToLoad) : this() => LoadFromString(hexStringToLoad);

    /// <summary>The number of unread bytes.</summary>
    public int Size => data.Count - readIndex;

    /// <summary>All bytes, read or not.</summary>
    public byte[] GetByteArray() => [.. data];

    public void Clear()
    {
        data.Clear();
        readIndex = 0;
    }

    public void Add(params ReadOnlySpan<byte> bytes) => data.AddRange(bytes);

    public void Add(List<byte> bytes)
    {
        Add(bytes.Count);
        data.AddRange(bytes);
    }

    public void Add(bool value) => data.Add(value ? (byte)1 : (byte)0);

    public void Add(params ReadOnlySpan<int> numbers)
    {
        foreach (int number in numbers) BinaryPrimitives.WriteInt32LittleEndian(Append(4), number);
    }

    public void Add(List<int> numbers)
    {
        Add(numbers.Count);
        Add(CollectionsMarshal.AsSpan(numbers));
    }

    public void Add(params ReadOnlySpan<float> numbers)
    {
        foreach (float number in numbers) BinaryPrimitives.WriteSingleLittleEndian(Append(4), number);
    }

    public void Add(Vector2 v) => Add(v.X, v.Y);

    public void Add(Vector3 v) => Add(v.X, v.Y, v.Z);

    public void Add(Vector4 v) => Add(v.X, v.Y, v.Z, v.W);

    public void Add(params ReadOnlySpan<string> texts)
    {
        foreach (string text in texts)
        {
            int invalidIndex = text.AsSpan().IndexOfAnyExceptInRange('\0', '\xff');
            if (invalidIndex >= 0) throw new ArgumentException($"The character '{text[invalidIndex]}' of \"{text}\" is not in Latin-1.");
            Add(text.Length);
            Encoding.Latin1.GetBytes(text, Append(text.Length));
        }
    }

    public void Add(List<string> texts)
    {
        Add(texts.Count);
        Add(CollectionsMarshal.AsSpan(texts));
    }

    /// <summary>Appends another buffer's bytes, with their count.</summary>
    public void Add(DataWorker other) => Add(other.data);

    public void AddDate(int day, int month, int year)
    {
        Add((byte)day, (byte)month);
        Add(year);
    }

    public void AddTime(int hours, int minutes, int seconds) => Add((byte)hours, (byte)minutes, (byte)seconds);

    /// <summary>Keeps whole seconds and no time zone.</summary>
    public void Add(DateTime moment)
    {
        AddDate(moment.Day, moment.Month, moment.Year);
        AddTime(moment.Hour, moment.Minute, moment.Second);
    }

    public byte ReadByte() => Take(1)[0];

    public byte[] ReadBytes(int count) => Take(count).ToArray();

    public List<byte> ReadByteList() => [.. Take(ReadInt())];

    public bool ReadBool() => ReadByte() != 0;

    public int ReadInt() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public List<int> ReadIntsList()
    {
        var numbers = new List<int>();
        for (int count = ReadInt(); count > 0; count--) numbers.Add(ReadInt());
        return numbers;
    }

    public float ReadFloat() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    public Vector2 ReadVector2() => new(ReadFloat(), ReadFloat());

    public Vector3 ReadVector3() => new(ReadFloat(), ReadFloat(), ReadFloat());

    public Vector4 ReadVector4() => new(ReadFloat(), ReadFloat(), ReadFloat(), ReadFloat());

    public string ReadString()
    {
        int length = ReadInt();
        return Encoding.Latin1.GetString(Take(Math.Min(length, Size)));
    }

    public List<string> ReadStringsList()
    {
        var texts = new List<string>();
        for (int count = ReadInt(); count > 0; count--) texts.Add(ReadString());
        return texts;
    }

    public DataWorker ReadDataWorker() => new(ReadByteList());

    public void ReadDate(out int day, out int month, out int year)
    {
        day = ReadByte();
        month = ReadByte();
        year = ReadInt();
    }

    public void ReadTime(out int hours, out int minutes, out int seconds)
    {
        hours = ReadByte();
        minutes = ReadByte();
        seconds = ReadByte();
    }

    public DateTime ReadDateTime()
    {
        ReadDate(out int day, out int month, out int year);
        ReadTime(out int hours, out int minutes, out int seconds);
        return new(year, month, day, hours, minutes, seconds);
    }

    /// <summary>Reads a text and adds a copy of it at the end.</summary>
    public string OverhearString()
    {
        string text = ReadString();
        Add(text);
        return text;
    }

    /// <summary>All bytes as upper-case hexadecimal digits.</summary>
    public string ConvertToHexString() => Convert.ToHexString(CollectionsMarshal.AsSpan(data));

    public static string GetHexStr(string text)
    {
        var worker = new DataWorker();
        worker.Add(text);
        return worker.ConvertToHexString();
    }

    /// <summary>Replaces the bytes from hexadecimal text. Throws <see cref="FormatException"/> for lower-case digits.</summary>
    public void LoadFromString(string text)
    {
        if (text.AsSpan().IndexOfAnyInRange('a', 'f') >= 0) throw new FormatException("Hexadecimal digits must be upper case.");
        SetBytes(Convert.FromHexString(text));
    }

    public void SaveToFile(string fileName) => File.WriteAllBytes(fileName, GetByteArray());

    /// <summary>Replaces the bytes with the file's; a missing file leaves the buffer empty.</summary>
    public void LoadFromFile(string fileName) => SetBytes(File.Exists(fileName) ? File.ReadAllBytes(fileName) : []);

    public void WriteSelfToFile(Stream stream)
    {
        var counted = new DataWorker(data.Count + 4);
        counted.Add(this);
        stream.Write(CollectionsMarshal.AsSpan(counted.data));
    }

    public void ReadSelfFromFile(Stream stream)
    {
        byte[] length = new byte[4];
        stream.ReadExactly(length);
        byte[] bytes = new byte[BinaryPrimitives.ReadInt32LittleEndian(length)];
        stream.ReadExactly(bytes);
        SetBytes(bytes);
    }

    void SetBytes(byte[] bytes)
    {
        data.Clear();
        data.AddRange(bytes);
    }

    Span<byte> Append(int count)
    {
        CollectionsMarshal.SetCount(data, data.Count + count);
        return CollectionsMarshal.AsSpan(data)[^count..];
    }

    ReadOnlySpan<byte> Take(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(count, Size);
        readIndex += count;
        return CollectionsMarshal.AsSpan(data).Slice(readIndex - count, count);
    }
}
