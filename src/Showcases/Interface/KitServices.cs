using Engine;
using Modules.General;
using Modules.General.Abstraction;
using Modules.Sound;
using Modules.UiKit;

namespace Showcases;

/// <summary>What screens and popups find when they run outside the game.</summary>
static class KitServices
{
    public static UiManager Start()
    {
        var sounds = EngineObject.Instantiate(Assets.Load<SoundManager>(SoundManagerContent.Manager)!);
        Services.CreateServiceSingleton<ISoundManager, SoundManager>(sounds);
        Services.CreateServiceSingleton<IStatisticsManager, StatisticsManager>(new());
        Services.CreateServiceSingleton<IPrivacyManager, Privacy>(new());
        var ui = EngineObject.Instantiate(Assets.Load<UiManager>(UiRoot.Template)!);
        Services.CreateServiceSingleton<IUiManager, UiManager>(ui);
        return ui;
    }

    sealed class Privacy : IPrivacyManager
    {
        public bool IsPrivacyButtonAvailable => true;
        public bool WasPersonalDataDeleted { get; set; }

        /// <summary>There is no page to show, which the player is told.</summary>
        public void GetTermsAndPolicyURI(Action<bool, string?> callback) => callback(false, null);
    }
}
