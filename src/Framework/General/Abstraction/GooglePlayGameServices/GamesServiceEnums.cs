namespace Modules.General.Abstraction.GooglePlayGameServices;

// The native library sends and expects these numbers.

public enum AchievementState { Unlocked = 0, Revealed = 1, Hidden = 2 }

public enum AchievementType { Standart = 0, Incremental = 1 }

public enum GooglePermission { Profile = 0, DriveAppFolder = 1, GamesLite = 2 }

public enum LeaderboardTimeSpan { Daily = 0, Weekly = 1, AllTime = 2 }

/// <summary>Which rows to load: the player's own, those around it, or the best.</summary>
public enum LeaderboardType { CurrentPlayer = 0, Centered = 1, Top = 2 }
