using Foundation;

namespace Game.Tests.Metagame;

public sealed class LevelChainTests : GameTest
{
    /// <summary>Main lines of 3 and 4 levels, and a loop of one line with 5.</summary>
    const string Small = """
        [sequence]
        sequencepart | A | B
        forced       |   | 1
        main         | x | a
        main         | x | b
        loop         | x | c
        [lines]
        line | visualconfig   | sheet
        a    | chain_tutorial | all
        b    | chain_canyon   | all
        c    | chain_clouds   | all
        [all]
        chainline | levels | finalScene | history
        a | a1 | |
        a | a2 | |
        a | a3 | |
        b | b1 | |
        b | b2 | |
        b | b3 | |
        b | b4 | |
        c | c1 | |
        c | c2 | |
        c | c3 | |
        c | c4 | |
        c | c5 | |
        """;

    [Theory]
    [InlineData(0, 1, 1, "a", "chain-canyon")]
    [InlineData(3, 1, 1, "a", "chain-canyon")]
    [InlineData(4, 2, 4, "b", "chain-clouds")]
    [InlineData(8, 3, 8, "c", "chain-clouds")]
    [InlineData(13, 4, 13, "c", "chain-clouds")]
    [InlineData(500_012, 100_003, 500_008, "c", "chain-clouds")]
    public void EveryLevelHasItsLineAndTheGameNeverEnds(int level, int chain, int first, string line, string nextIcon)
    {
        var found = new LevelChainConfig(TableText.Read(Small, "small"), null).GetChain(level)!;
        Assert.Equal((chain, first, line), (found.ChainNum, found.VeryFirstLevelInChain, found.LevelChainLineConfig.ChainLineID));
        Assert.Equal(nextIcon, found.NextChainIcon!.Name);
        Assert.Equal(first, found.ChainItems.Keys.First());
    }

    [Fact]
    public void LevelsAreFoundByTheirAsset()
    {
        var config = new LevelChainConfig(TableText.Read(Small, "small"), null);
        Assert.Equal([1, 5, 12, -1], new[] { "a1", "b2", "c5", "d" }.Select(config.GetLevelByRefID));
    }

    [Fact]
    public void AMissingLineMakesTheChainsUnusable()
    {
        Assert.Null(new LevelChainConfig(TableText.Read(Small, "small"), "A").GetChain(1));
        Assert.Equal(3, TakeErrors().Count(error => error.EndsWith("tries to refer to a non-existent id: x")));
    }

    [Theory]
    [InlineData("c    | chain_clouds", "a    | chain_clouds", "small(11): There are two lines \"a\".")]
    [InlineData("| a | b", "| a | d", "small(5): There is no line \"d\" under [lines].")]
    [InlineData("c | c", "d | c", "small(6): The loop of \"b\" has no level.")]
    [InlineData("chain_canyon   | all", "chain_canyon   | none", "small(10): There must be a table [none]")]
    public void TablesThatDoNotFitNameTheLine(string good, string bad, string error)
    {
        var document = TableText.Read(Small.Replace("| x |", "| a |").Replace(good, bad), "small");
        var thrown = Assert.Throws<Engine.ContentException>(() => Gameplay.LevelChainTables.Validate(document, "small"));
        Assert.StartsWith(error, thrown.Message);
    }
}
