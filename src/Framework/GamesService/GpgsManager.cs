using Engine;
using Modules.General.Abstraction.GooglePlayGameServices;
using Modules.Trellis;

namespace Modules.General.GooglePlayGameServices;

/// <summary>The way to the games service. Builds for other stores get variants that do nothing.</summary>
public sealed class GpgsManager
{
    static readonly PerWorld<GpgsManager> instance = new(() => new GpgsManager(PlatformInfo.AndroidTarget));

    readonly AndroidTarget target;

    internal GpgsManager(AndroidTarget target)
    {
        this.target = target;
        bool isSupported = target == AndroidTarget.GooglePlay;
        LocalUserGpgs = isSupported ? new LocalUserGpgs() : new LocalUserGpgsDummy();
        SocialGpgs = isSupported ? new SocialGpgs(LocalUserGpgs, Settings) : new SocialGpgsDummy();
        SavedGamesGpgs = isSupported ? new SavedGamesGpgs(SocialGpgs) : new SavedGamesGpgsDummy();
    }

    public static GpgsManager Instance => instance.Value;

    public ISocialGpgs SocialGpgs { get; }

    public ILocalUserGpgs LocalUserGpgs { get; }

    public ISavedGamesGpgs SavedGamesGpgs { get; }

    /// <summary>Whether the build's store has the service, and the settings file switches it on.</summary>
    public bool IsGpgsAvailable => target == AndroidTarget.GooglePlay && Settings is { IsGpgsEnabled: true };

    static QvGPGSSettings? Settings => QvGPGSSettings.DoesInstanceExist ? QvGPGSSettings.Instance : null;
}
