using Gameplay.Construction;

namespace Game.Tests.Construction;

/// <summary>The check of levels finds what their designer overlooked.</summary>
public sealed class LevelProofTests : WorldTest
{
    const string Gap = """
        "name": "Test", "theme": "meadow", "grounds": ["-4,0 0,0", "2,0 6,0"], "stops": [-1, 5]
        """;

    [Fact]
    public void FindsOtherWaysLuckAndKeysOutOfReach()
    {
        string[] problems = Prove("""
            "build": "0,-1 2,1", "palette": { "plank": 2, "post": 1 }, "fixed": ["bolt 0,0 2,0 1,-1 1,1"], "keys": [[1, 5]],
            "solutions": [["plank 0,0 1,0", "post 1,-1"]], "mistake": { "blocks": ["plank 0,0 1,0"] }
            """);
        Assert.Equal(2, problems.Length);
        Assert.Equal("test(3): Another way leads across: plank 0,0 1,0, post 1,0.", problems[0]);
        Assert.EndsWith("No way leads to every key.", problems[1]);
    }

    [Fact]
    public void FindsSolutionsThatFallAndMistakesThatHold()
    {
        string[] problems = Prove("""
            "build": "0,0 2,0", "palette": { "plank": 2 }, "fixed": ["bolt 0,0 1,0 2,0"],
            "solutions": [[]], "mistake": { "blocks": ["plank 0,0 1,0"] }
            """);
        Assert.Contains(problems, problem => problem.Contains("The solution fails"));
        Assert.Contains(problems, problem => problem.Contains("The mistake leads across"));
        Assert.Contains(problems, problem => problem.Contains("A random construction holds in 100"));
    }

    /// <summary>Even where the ready road folds beside the new one.</summary>
    [Theory]
    [InlineData("4,0", "plank 0,0 1,0 2,0 3,0", "\"ramp-down\": 1, \"ramp-up\": 1", "",
        "Another way leads across: ramp-down 0,0, ramp-up 2,-1.")]
    [InlineData("3,1", "bolt 0,-1", "\"plank\": 1, \"ramp-up\": 1", "\"plank 0,0\", \"ramp-up 1,0\"",
        "ramp-up 0,0, plank 2,1 is rigid, but falls")]
    public void FindsASecondRoadAndWhatLooksSoundButFalls(string bank, string ready, string tray, string solution, string problem) =>
        Assert.Contains(Prove($$"""
            "build": "0,-1 {{bank}}", "palette": { {{tray}} }, "fixed": ["bolt 0,0 {{bank}}", "{{ready}}"],
            "solutions": [[{{solution}}]], "mistake": { "blocks": [] }
            """, bank), found => found.Contains(problem));

    [Theory]
    [InlineData("[-1, 5]", "[-1, 7]", "test(1): The stop at 7 is not on this ground.")]
    [InlineData("0,0 2,0", "0,-1 2147483647,0", "test(2): No cell may be farther")]
    [InlineData("0,0 2,0", "0,0 39,39", "test(2): The area to build in has 1600 cells, more than 1000.")]
    [InlineData("[[\"plank 1,0\"]]", "[[]]", "test(3): The hint places \"plank 1,0\", which belongs to no solution.")]
    [InlineData("Place", "Remove", "test(3): The hint moves \"plank 1,0\", which isn't among the \"loose\" blocks.")]
    [InlineData("\"hint\": { \"kind\": \"Place\", \"block\": \"plank 1,0\"",
        "\"loose\": [\"plank 0,0 2,0\"], \"hint\": { \"kind\": \"Remove\", \"block\": \"plank 0,0\", \"to\": \"1,0\"",
        "test(3): The hint moves \"plank 0,0\", and that alone is no solution.")]
    public void TheReaderRefusesWhatCannotBePlayed(string good, string bad, string error)
    {
        string text = $$"""
            { {{Gap}},
            "stages": [{ "build": "0,0 2,0", "palette": { "plank": 2 }, "mistake": { "blocks": [] },
            "hint": { "kind": "Place", "block": "plank 1,0" }, "solutions": [["plank 1,0"]] }] }
            """;
        Assert.StartsWith(error, Assert.Throws<Engine.ContentException>(() => LevelReader.Read(text.Replace(good, bad), "test")).Message);
    }

    static string[] Prove(string stage, string bank = "2,0")
    {
        var level = LevelReader.Read($"{{ {Gap},\n \"stages\": [{{\n{stage} }}] }}".Replace("2,0 6,0", $"{bank} 9,{bank[2..]}"), "test");
        using var proof = new LevelProof(level, 0, "test");
        return [.. proof.Problems];
    }
}
