using Modules.Trellis;

namespace Modules.General.GooglePlayGameServices;

/// <summary>What <see cref="LocalGamesService"/> keeps of its player. Times are milliseconds since the Unix epoch.</summary>
sealed class GamesAccount : DataModel
{
    public string PlayerId = Guid.NewGuid().ToString("N");

    /// <summary>When each unlocked achievement was unlocked.</summary>
    public Dictionary<string, long> UnlockTimes = [];

    /// <summary>The scores that are the best of their board since some moment, which is all that any time span can ask for.</summary>
    public List<Score> Scores = [];

    /// <summary>Empty if there is none.</summary>
    public string SavedGame = "";

    /// <summary>A damaged file may say null for any member.</summary>
    public override void OnAfterLoad()
    {
        UnlockTimes ??= [];
        Scores ??= [];
        SavedGame ??= "";
    }

    public void AddScore(Score score)
    {
        Scores.RemoveAll(older => older.Board == score.Board && older.Value <= score.Value);
        Scores.Add(score);
    }

    /// <summary>The best score of a board from a time on, or null.</summary>
    public Score? BestSince(string board, long time) =>
        Scores.Where(score => score.Board == board && score.Time >= time).Cast<Score?>().MaxBy(score => score!.Value.Value);

    public readonly record struct Score(string Board, long Value, long Time);
}
