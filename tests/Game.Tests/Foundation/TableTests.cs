using Engine;
using Foundation;

namespace Game.Tests.Foundation;

public sealed class TableTests : WorldTest
{
    const string Text = """
        # for readers
        [Lines]
        Line | Has Sky | hasSea
        a    | false   | TRUE
             |         |
        b    | yes     | 1

        [empty]
        name
        """;

    static DSDocument Compiled()
    {
        var data = new DataWorker();
        TableText.Read(Text, "folder/Levels.table").Save(data);
        return new(new DataWorker(data.ConvertToHexString()));
    }

    [Fact]
    public void TablesComeBackFromTheirBytes()
    {
        var document = Compiled();
        Assert.Equal(("Levels", "lines empty"), (document.Name, string.Join(' ', document.Tables.Keys)));
        var lines = document["LINES"]!;
        Assert.Equal(["line", "has sky", "hassea"], lines.Header!.ValueByIndex);
        Assert.Equal(["a", "b"], lines.GetColumn("Line"));
        Assert.Equal("yes", lines["line", "B"]!["Has sky"]);
        Assert.Equal("hassea", lines.Rows[0].FindColumn(true));
        Assert.False(lines.Rows[1].ReadBool("has sky"));
        Assert.Empty(lines.Select("line", "c").Rows);
        Assert.Equal((0, 1), (document["empty"]!.Rows.Count, document["empty"]!.ColumnsCount));
        Assert.Throws<KeyNotFoundException>(() => lines.GetColumn("sky"));
    }

    [Fact]
    public void WhatIsMissingIsLogged()
    {
        Assert.Null(Compiled()["Other"]);
        Assert.Null(Compiled()["lines"]!["Line", "C"]);
        Assert.Equal(["Can not find table Other", "Can not find row with value = c in column line"], TakeErrors());
    }

    [Theory]
    [InlineData("[a]\nx | y\n1 | 2\n3", "t.table(4): Table \"a\", row 2, column \"y\": There is no cell for it.")]
    [InlineData("[a]\nx | y\n1 | 2 | 3", "t.table(3): Table \"a\", row 1, column \"y\": There are more cells than columns.")]
    [InlineData("[a]\nx | X", "t.table(2): Table \"a\", column \"x\": There are two of that name.")]
    [InlineData("[a]\nx\n\n\u2603", "t.table(4): Table \"a\", row 1, column \"x\": \"\u2603\" has a character that is not in Latin-1.")]
    [InlineData("[a]\nx\n[A]", "t.table(3): Table \"a\": There are two of that name.")]
    [InlineData("x", "t.table(1): A table begins with its name in brackets.")]
    public void ErrorsNameTheirLocation(string text, string expected) =>
        Assert.Equal(expected, Assert.Throws<ContentException>(() => TableText.Read(text, "t.table")).Message);

    [Fact]
    public void TheByteBufferKeepsEveryKind()
    {
        var data = new DataWorker();
        data.Add(true);
        data.Add(-2, 3);
        data.Add(1.5f);
        data.Add(new Vector3(1, 2, 3));
        data.Add(new DateTime(2026, 12, 26, 6, 7, 8));
        data.Add(new List<string> { "ab", "" });
        data.Add(new DataWorker("01AB"));
        Assert.Equal("02000000" + "02000000" + "6162" + "00000000", data.ConvertToHexString().Substring(2 * (1 + 8 + 4 + 12 + 9), 28));
        Assert.Equal((true, -2, 3, 1.5f, new Vector3(1, 2, 3)),
            (data.ReadBool(), data.ReadInt(), data.ReadInt(), data.ReadFloat(), data.ReadVector3()));
        Assert.Equal(new DateTime(2026, 12, 26, 6, 7, 8), data.ReadDateTime());
        Assert.Equal(["ab", ""], data.ReadStringsList());
        Assert.Equal([1, 171], data.ReadDataWorker().GetByteArray());
        Assert.Equal(0, data.Size);

        Assert.ThrowsAny<Exception>(() => data.ReadByte());
        Assert.Throws<FormatException>(() => new DataWorker("01ab"));
        Assert.Throws<ArgumentException>(() => data.Add("\u2603"));
        Assert.Equal("ab", new DataWorker("09000000" + "6162").ReadString());
    }

    [Fact]
    public void ListsAndVectorsSurviveAFileAndAStream()
    {
        var data = new DataWorker();
        data.Add(new List<int> { 7, -1 });
        data.Add(new Vector2(1, 2));
        data.Add(new Vector4(3, 4, 5, 6));
        data.Add("ab");
        string file = Path.Combine(TempFolder, "data.bytes");
        data.SaveToFile(file);
        var loaded = new DataWorker();
        loaded.LoadFromFile(file);

        using var stream = new MemoryStream();
        loaded.WriteSelfToFile(stream);
        stream.WriteByte(0xFF);
        stream.Position = 0;
        data.Clear();
        data.ReadSelfFromFile(stream);
        Assert.Equal([7, -1], data.ReadIntsList());
        Assert.Equal((new Vector2(1, 2), new Vector4(3, 4, 5, 6), "ab"), (data.ReadVector2(), data.ReadVector4(), data.OverhearString()));
        Assert.Equal(DataWorker.GetHexStr("ab"), Convert.ToHexString(data.ReadBytes(data.Size)));

        loaded.LoadFromFile(Path.Combine(TempFolder, "missing.bytes"));
        Assert.Equal(0, loaded.Size);
    }

    [Fact]
    public void ASubtableSharesItsRowsAndATableWithoutHeaderHasNoColumns()
    {
        var lines = Compiled()["lines"]!;
        Assert.Same(lines.Rows[1], Assert.Single(lines.GetSubtable("line", "B").Rows));
        var copy = new DSRow(new DSTable("bare", 3, null, []), lines.Rows[1]);
        Assert.False(copy.IsEmpty());
        Assert.Throws<KeyNotFoundException>(() => copy["line"]);
    }
}
