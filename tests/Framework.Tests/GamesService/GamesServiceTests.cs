using Engine;
using Engine.Interface;
using Engine.Social;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.General.GooglePlayGameServices;
using Modules.Trellis;

namespace Framework.Tests.GamesService;

public sealed class GamesServiceTests : WorldTest
{
    static LocalGamesService Service => LocalGamesService.Current;
    static ISocialGpgs Social => GpgsManager.Instance.SocialGpgs;
    static ILocalUserGpgs Player => GpgsManager.Instance.LocalUserGpgs;
    static ISavedGamesGpgs SavedGame => GpgsManager.Instance.SavedGamesGpgs;

    [Fact]
    public void NothingIsServedUntilThePlayerAgreesToSignIn()
    {
        Social.Activate();
        Assert.Same(Social, SocialPlatform.Active);
        Service.IsRefusing = true;
        Assert.False(Await<bool>(Player.Authenticate));
        Assert.False(Await<bool>(reply => Social.ReportScore(1, "height", reply)));
        Assert.Null(Player.id);

        Service.IsRefusing = false;
        Assert.True(Await<bool>(Player.Authenticate));
        Assert.Equal(("Player", true, ""), (Player.userName, Player.authenticated, Social.GetServerAuthCode()));
        Assert.False(Social.HasPermission(GooglePermission.DriveAppFolder));
        Assert.True(Await<bool>(reply => Social.RequestPermission(GooglePermission.DriveAppFolder, reply)));
        Social.SignOut();
        Assert.False(Player.authenticated || Social.HasPermission(GooglePermission.DriveAppFolder));
    }

    [Fact]
    public void OnlyAFullProgressUnlocksAnAchievement()
    {
        Await<bool>(Player.Authenticate);
        Assert.Null(Await<IAchievement[]?>(Social.LoadAchievements));
        Service.Catalogue.Add(new() { id = "first" });
        Service.Catalogue.Add(new() { id = "many", type = AchievementType.Incremental, currentSteps = 1, totalSteps = 4 });
        Service.Catalogue.Add(new() { id = "endless", type = AchievementType.Incremental });

        Assert.False(Await<bool>(reply => Social.ReportProgress("first", 99.999, reply)));
        Assert.False(Await<bool>(reply => Social.ReportProgress("unknown", 100, reply)));
        var first = Social.CreateAchievement()!;
        first.id = "first";
        first.percentCompleted = 100;
        Assert.True(Await<bool>(first.ReportProgress));
        Assert.Equal([(true, 100), (false, 25), (false, 0)],
            Await<IAchievement[]?>(Social.LoadAchievements)!.Select(achievement => (achievement.completed, achievement.percentCompleted)));
    }

    [Fact]
    public void ALeaderboardHoldsTheBestScoreOfEachTimeSpan()
    {
        Await<bool>(Player.Authenticate);
        Assert.Empty(Scores(LeaderboardType.Top, TimeScope.AllTime)!);
        Assert.Null(Scores(LeaderboardType.CurrentPlayer, TimeScope.AllTime));
        foreach (var (day, score) in new[] { (1, 90), (6, 10), (6, 70), (8, 30) })
        {
            Time.UtcNow = new DateTime(2031, 1, day, 12, 0, 0, DateTimeKind.Utc);
            Assert.True(Await<bool>(reply => Social.ReportScore(score, "height", reply)));
        }
        Assert.Equal([30, 70, 90], new[] { TimeScope.Today, TimeScope.Week, (TimeScope)7 }
            .Select(scope => Assert.Single(Scores(LeaderboardType.Top, scope)!).value));

        var board = new LeaderboardGpgs(LeaderboardType.Top, TimeScope.Week, Social) { id = "height" };
        Assert.True(Await<bool>(board.LoadScores));
        Assert.Equal((70, 6, Player.id), (board.localUserScore!.value, board.localUserScore.date.Day, board.localUserScore.userID));
        Service.IsFailing = true;
        Assert.False(Await<bool>(board.LoadScores) || board.loading);

        IScore[]? Scores(LeaderboardType type, TimeScope scope) =>
            Await<IScore[]?>(reply => Social.LoadScores("height", type, scope, 10, reply));
    }

    [Fact]
    public void TheSavedGameOutlastsTheProgram()
    {
        var date = new DateTime(2031, 2, 3, 4, 5, 6, DateTimeKind.Utc);
        string? playerId = null;
        RunProgram(() =>
        {
            playerId = Player.id;
            SavedGame.SetInt("level", 5);
            SavedGame.SetString("name", "5");
            SavedGame.SetDateTime("seen", date, shouldSaveImmediately: true);
        });
        RunProgram(() =>
        {
            Assert.True(SavedGame.IsLoaded);
            Assert.Equal((playerId, 5, "5"), (Player.id, SavedGame.GetInt("level"), SavedGame.GetString("level", "")));
            Assert.Equal((1, date), (SavedGame.GetInt("name", 1), SavedGame.GetDateTime("seen", default)));
            SavedGame.DeleteGameProgress();
        });
        RunProgram(() => Assert.False(SavedGame.IsLoaded || SavedGame.HasKey("level")));

        void RunProgram(Action use)
        {
            using var world = new World();
            Preferences.SaveFolder = TempFolder;
            SavedGame.Initialize();
            world.Run(.1f);
            SavedGame.LoadGameProgress();
            world.Run(.1f);
            use();
            world.Run(.1f);
        }
    }

    [Fact]
    public void AFailedSaveOrAnUnreadableReplyKeepsTheValuesInMemory()
    {
        var heard = new List<string>();
        SavedGame.OnProgressSaved += isSuccess => heard.Add($"saved {isSuccess}");
        SavedGame.OnProgressLoad += isSuccess => heard.Add($"loaded {isSuccess}");
        SavedGame.Initialize();
        Play(.1f);
        Service.IsFailing = true;
        SavedGame.SetInt("level", 5, shouldSaveImmediately: true);
        Play(.1f);

        Service.IsFailing = false;
        Service.Account.SavedGame = "[1,";
        SavedGame.LoadGameProgress();
        SavedGame.DeleteKey("missing");
        Play(.1f);
        Assert.Equal(["saved False", "loaded False", "loaded False"], heard);
        Assert.Equal(5, SavedGame.GetInt("level"));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void OtherStoresGetVariantsThatFailAtOnce()
    {
        var manager = new GpgsManager(AndroidTarget.Amazon);
        Assert.False(manager.IsGpgsAvailable || Await<bool>(manager.LocalUserGpgs.Authenticate));
        Assert.Null(Await<IAchievement[]?>(manager.SocialGpgs.LoadAchievements));
        Assert.Equal(0, manager.SavedGamesGpgs.GetInt("level", 3));
    }

    [Fact]
    public void ABoardFromTheConfigurationLoadsAScoreThatCanBeReportedAgain()
    {
        Await<bool>(Player.Authenticate);
        Social.LeaderboardConfiguration = new() { timeScope = TimeScope.AllTime };
        Await<bool>(reply => Social.ReportScore(10, "height", reply));
        var board = Social.CreateLeaderboard()!;
        board.id = "height";
        Social.LoadScores(board, null);
        Assert.True(Social.GetLoading(board));
        Play(.1f);
        var score = Assert.Single(board.scores!);
        score.value = 1200;
        Assert.True(Await<bool>(score.ReportScore));
        Assert.Equal(1200, Assert.Single(Await<IScore[]?>(reply => Social.LoadScores("height", reply))!).value);
        Social.ShowLeaderboardUI();
        Assert.Equal($"height: {1200:N0}", SystemPopup.Current!.Text);
    }

    [Fact]
    public void HiddenAchievementsAreDescribedButNotListed()
    {
        Await<bool>(Player.Authenticate);
        Service.Catalogue.Add(new() { id = "first", name = "First" });
        Service.Catalogue.Add(new() { id = "secret", name = "Secret", state = AchievementState.Hidden });
        Assert.Equal([("First", false), ("Secret", true)], Await<IAchievementDescription[]?>(Social.LoadAchievementDescriptions)!
            .Select(description => (description.title, description.hidden)));
        Social.ShowAchievementsUI();
        Assert.Equal("First: locked", SystemPopup.Current!.Text);
    }

    [Fact]
    public void NumbersAndFlagsKeepTheirTypesThroughTheServiceAndDeletingSaves()
    {
        SavedGame.Initialize();
        Play(.1f);
        SavedGame.SetBool("flag", true);
        SavedGame.SetFloat("float", .1f);
        SavedGame.SetDouble("double", 2, shouldSaveImmediately: true);
        SavedGame.LoadGameProgress();
        Play(.1f);
        Assert.Equal((true, .1f, 2d), (SavedGame.GetBool("flag"), SavedGame.GetFloat("float"), SavedGame.GetDouble("double")));
        SavedGame.DeleteAll();
        Play(.1f);
        Assert.Equal("{}", Service.Account.SavedGame);
    }

    [Theory]
    [InlineData(typeof(SocialGpgsDummy))]
    [InlineData(typeof(LocalUserGpgsDummy))]
    [InlineData(typeof(SavedGamesGpgsDummy))]
    public void ADummyFailsEveryRequestOnceAndToleratesMissingCallbacks(Type type)
    {
        object dummy = Activator.CreateInstance(type)!;
        foreach (var method in type.GetMethods().Where(method => method.DeclaringType == type && !method.IsSpecialName))
        {
            var parameters = method.GetParameters();
            object?[] args = new object?[parameters.Length];
            Assert.True(method.Invoke(dummy, args) is null or false or "" or 0 or 0f or 0d or DateTime { Ticks: 0 }, method.Name);
            if (parameters is not [.., { Name: "callback" } callback]) continue;
            var replies = new List<bool>();
            Action<bool> onFlag = replies.Add;
            Action<bool, string> onFlagAndText = (isSuccess, _) => replies.Add(isSuccess);
            Action<object?> onResult = result => replies.Add(result != null);
            Delegate[] recorders = [onFlag, onFlagAndText, onResult];
            args[^1] = recorders.Single(callback.ParameterType.IsInstanceOfType);
            method.Invoke(dummy, args);
            Assert.Equal([false], replies);
        }
    }

    [Fact]
    public void AWebClientIdInTheSettingsRequestsAnAuthCode()
    {
        var settings = ContentJson.Read<QvGPGSSettings>("""{ "isGpgsEnabled": true, "webClientId": "server" }""", "");
        var social = new SocialGpgs(Player, settings);
        social.Activate();
        Await<bool>(Player.Authenticate);
        Assert.True(settings.IsGpgsEnabled && social.IsRequestedAuthCode);
        Assert.NotEmpty(social.GetServerAuthCode()!);
    }

    [Fact]
    public void NativeRecordsHaveTheirLogTexts()
    {
        Assert.EndsWith("state=Unlocked, type=Standart, lastUpdatedTimestamp=0, steps=1/4, revealedImageUri=, unlockedImageUri=.",
            new NativeAchievement { currentSteps = 1, totalSteps = 4 }.ToString());
        Assert.Equal("[NativeScore] score=7, timestampMillis=0, displayScore=, playerId=, rank=2.",
            new NativeScore { score = 7, rank = 2 }.ToString());
        Assert.StartsWith("[NativeUserProfile] id = 1, name = , ", new NativeUserProfile { id = "1" }.ToString());
    }

    /// <summary>Makes a request, and returns its one reply.</summary>
    T Await<T>(Action<Action<T>> request)
    {
        var replies = new List<T>();
        request(replies.Add);
        Play(.1f);
        return Assert.Single(replies);
    }
}
