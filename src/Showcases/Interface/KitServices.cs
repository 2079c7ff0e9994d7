using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Sound;
using Modules.UiKit;

namespace Showcases;

/// <summary>The services that screens and popups need when they run outside the game.</summary>
public static class KitServices
{
    /// <summary>Registers all of them.</summary>
    public static UiManager Start()
    {
        StartSound();
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>(new());
        Services.CreateServiceSingleton<IPrivacyManager, PrivacyWithoutPage>(new());
        return StartUi();
    }

    public static SoundManager StartSound()
    {
        var sounds = EngineObject.Instantiate(Assets.Load<SoundManager>(SoundManagerContent.Manager)!);
        Services.CreateServiceSingleton<ISoundManager, SoundManager>(sounds);
        return sounds;
    }

    public static UiManager StartUi()
    {
        var ui = EngineObject.Instantiate(Assets.Load<UiManager>(UiRoot.Template)!);
        Services.CreateServiceSingleton<IUiManager, UiManager>(ui);
        return ui;
    }

    sealed class PrivacyWithoutPage : IPrivacyManager
    {
        public bool IsPrivacyButtonAvailable => true;
        public bool WasPersonalDataDeleted { get; set; }

        /// <summary>There is no page to show, which the player is told.</summary>
        public void GetTermsAndPolicyURI(Action<bool, string?> callback) => callback(false, null);
    }
}
