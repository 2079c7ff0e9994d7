using Engine.Rendering;

namespace Engine.Social;

/// <summary>The local player's progress towards an achievement.</summary>
public interface IAchievement
{
    string id { get; set; }

    /// <summary>From 0 to 100.</summary>
    double percentCompleted { get; set; }

    bool completed { get; }
    bool hidden { get; }
    DateTime lastReportedDate { get; }

    void ReportProgress(Action<bool>? callback);
}

/// <summary>The description of an achievement, independent of any player.</summary>
public interface IAchievementDescription
{
    string id { get; set; }
    string? title { get; }
    Texture? image { get; }
    string? achievedDescription { get; }
    string? unachievedDescription { get; }
    bool hidden { get; }
    int points { get; }
}
