using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>Style records for the templates of a season. The pack's own views read only <see cref="LevelElement"/>.</summary>
public static class SeasonEventStateData
{
    /// <summary>The look of the level badges from one level index up.</summary>
    [Authored]
    public sealed class LevelElement
    {
        public int minIndexForSprite;
        public Color outlineColor;
        public Sprite? sprite;

        /// <summary>The style with the greatest first index that is not above the level; null if there is none.</summary>
        internal static LevelElement? Find(LevelElement[] styles, int levelIndex) =>
            styles.Where(style => style.minIndexForSprite <= levelIndex).OrderBy(static style => style.minIndexForSprite).LastOrDefault();
    }

    [Authored]
    public sealed class StateSpriteData
    {
        public SeasonEventRewardState[] states = [];
        public Sprite? sprite;
    }

    [Authored]
    public sealed class StateUiElementData
    {
        public SeasonEventRewardState state;
        public Color textOutlineColor = Color.White;
        public Sprite? back, forcemeterRewardSprite;
        public Sprite? spinRouletteCashRewardSprite, spinRouletteSkinRewardSprite, spinRouletteWaiponRewardSprite;
        public string plankText = "";
    }

    [Authored]
    public sealed class UiElement
    {
        public SeasonEventRewardCategory eventRewardtype;
        public StateUiElementData[] stateSpriteData = [];
        public Sprite? announcerBackgroundSprite;
        public Vector3 canNotClaimAnnouncerMoveOffset;
    }

    [Authored]
    public sealed class Currency
    {
        public SeasonEventRewardCategory[] eventRewardtypes = [];
        public StateSpriteData[] stateSpriteData = [];
    }

    [Authored]
    public sealed class PetSkin
    {
        public SeasonEventRewardCategory eventRewardtype;
        public PetSkinType type;
        public StateSpriteData[] stateSpriteData = [];
    }
}
