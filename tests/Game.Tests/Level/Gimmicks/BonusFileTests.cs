using Engine;
using Gameplay.Construction;

namespace Game.Tests.Level.Gimmicks;

public sealed class BonusFileTests
{
    const string Sound = """
        {
          "theme": "canyon",
          "sand": {
            "buried": ["0,5 1,5"],
            "gimmicks": [{ "kind": "Rocket", "at": "0,9 1,8" }]
          },
          "trolleys": [1],
          "solution": ["drag 0,5 1,2"],
          "mistake": { "moves": ["wait 1"] }
        }
        """;

    [Theory]
    [InlineData("canyon", "moon", "file(2): There is no theme")]
    [InlineData("0,5 1,5", "0,5 9,5", "file(4): The shaft reaches only")]
    [InlineData("0,5 1,5", "0,5 1;5", "file(4): \"1;5\" is no position")]
    [InlineData("0,9 1,8", "0,9", "file(5): \"at\" is one position")]
    [InlineData("[1]", "[]", "file(7): It needs a trolley")]
    [InlineData("drag", "push", "file(8): \"push 0,5 1,2\" is no move")]
    public void ErrorsNameTheirLine(string good, string bad, string error) =>
        Assert.StartsWith(error, Assert.Throws<ContentException>(() => BonusReader.Read(Sound.Replace(good, bad), "file")).Message);

    [Fact]
    public void TheProofNoticesAGoalThatPaysNoMoreThanAFailure()
    {
        const string level = "bonus/bonus_gems_01";
        BonusFile file;
        using (new World()) file = Assets.Load<BonusFile>(level)!;
        file.Goal = 16;
        Assert.Contains("worth only 48 coins", Assert.Single(new BonusProof(level, file).Problems));
    }

    [Fact]
    public void TheProofNoticesSwappedGestures()
    {
        const string level = "bonus/bonus_gems_01";
        BonusFile file;
        using (new World()) file = Assets.Load<BonusFile>(level)!;
        (file.Solution, file.Mistake.Moves) = (file.Mistake.Moves, file.Solution);
        var problems = new BonusProof(level, file).Problems;
        Assert.Equal(3, problems.Count(problem => problem.StartsWith($"{level}.bonus({file.Solution[0].Line}): ")));
        Assert.Equal(3, problems.Count(problem => problem.Contains("the mistake gets")));
    }
}
