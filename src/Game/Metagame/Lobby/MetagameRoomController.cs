using Engine;
using Engine.Animation;
using Engine.Rendering;
using Gameplay;
using Gameplay.Character;

/// <summary>The lobby's scene controller: the hero, the sky and ground of the current chain, and the piggy bank's actions.</summary>
public sealed class MetagameRoomController : RoomController
{
    const float FacingDegrees = -90;

    /// <summary>The purchasable decorations; null in a lobby without upgrades.</summary>
    [Authored] public UpgradesController? Upgrades;

    /// <summary>The parent of the hero.</summary>
    [Authored] public Transform characterPivot = null!;
    [Authored] public CameraAnimation cameraAnimation = null!;

    /// <summary>The effect for a change of skin.</summary>
    [Authored] public SceneObject? onHeroChangedParticle;

    /// <summary>What the camp does with the hero: it pops him in, and its fire joins in his acts. Rebound when he is replaced.</summary>
    [Authored] public Animator? itemAnimator;
    [Authored] public MeshRenderer lobbyBackGroundQuad = null!;
    [Authored] public Particles? kissParticle;

    MetaCharController? currentCharacter;
    string? currentCharId;

    public new MetagameRoom? Room => base.Room as MetagameRoom;
    public CameraAnimation CameraAnimation => cameraAnimation;
    public Animator? ItemAnimator => itemAnimator;

    static Inventory Inventory => Env.Instance.Inventory;

    public void CreateScene()
    {
        RefreshCharacter();
        var level = Env.Instance.LevelChains.GetChain(Inventory.Level)!.ChainItems[Inventory.Level];
        var visuals = LevelChainVisualConfig.Load(level.LevelChainLineConfig);
        var levelAsset = TryLoadLevel(level.LevelConfig.LevelAsset);
        cameraAnimation.GetComponent<Skybox>()!.Material = levelAsset?.SpecialMaterialForLobbySky ?? visuals?.GetRandomMetagameSkybox();
        if ((levelAsset?.SpecialMaterialForLobbyBg ?? visuals?.GetRandomMetagameLobbyBg()) is { } ground)
            lobbyBackGroundQuad.Material = ground;
    }

    /// <summary>Replaces the hero if the current skin has changed.</summary>
    public void RefreshCharacter()
    {
        string? id = Inventory.Skin.GetCurrent();
        if (id == currentCharId) return;
        if (currentCharacter != null)
        {
            Destroy(currentCharacter.SceneObject);
            StartPoofEffect();
        }
        currentCharId = id;
        currentCharacter = TryLoadHero();
        if (currentCharacter == null) return;
        currentCharacter.Transform.SetParent(characterPivot, false);
        currentCharacter.Transform.LocalAngles = new(0, FacingDegrees, 0);
        currentCharacter.Enabled = true;
        itemAnimator?.Rebind();
    }

    /// <summary>For developers: adds coins to the piggy bank.</summary>
    public void AddPiggyCoins()
    {
        Room?.UI?.PiggyBank.AddCoins(Env.Instance.ABTestData.gameCoinDenomination, Vector3.Zero);
        Env.Instance.PiggyBank.ApplyPiggyCoins();
    }

    /// <summary>For developers: empties the piggy bank.</summary>
    public void RemovePiggyCoins()
    {
        Inventory.PiggyCoins.TrySpend(Inventory.PiggyCoins.Count);
        Env.Instance.PiggyBank.ClearTempCoins();
        Storage.Save();
        Room?.UI?.PiggyBank.Refresh();
    }

    /// <summary>Grants the reward for returning if it is due. If that fills the piggy bank, its box opens next.</summary>
    public void GiveRewardForReturn()
    {
        if (!new RewardForReturnController().TryGiveReward()) return;
        var piggyBank = Env.Instance.PiggyBank;
        piggyBank.AddPiggyCoins(Env.Instance.ABTestData.passiveReward);
        piggyBank.ApplyPiggyCoins();
        Room?.UI?.ShowRewardForReturn(() =>
        {
            if (piggyBank.PiggyCoins >= piggyBank.MaxPiggyCoins) Room?.UI?.ShowPiggyBankScreen();
            Log.Info("Reward for return feature");
        });
    }

    public void EnableKissParticle()
    {
        kissParticle?.Stop();
        kissParticle?.Play();
    }

    public void StartPoofEffect()
    {
        onHeroChangedParticle?.SetActive(false);
        onHeroChangedParticle?.SetActive(true);
    }

    public void SetSceneHidden(bool state)
    {
        // It would play again when the scene comes back.
        if (state) onHeroChangedParticle?.SetActive(false);
        SceneObject.SetActive(!state);
    }

    /// <summary>Null for a damaged one, which the player is told of. The lobby's buttons work without him.</summary>
    MetaCharController? TryLoadHero()
    {
        try
        {
            return Inventory.Skin.LoadAndInstantiateCurrentItem<SkinAsset>()?.GetComponent<MetaCharController>();
        }
        catch (ContentException error)
        {
            Log.Unhandled(error, this);
            return null;
        }
    }

    /// <summary>Null for a damaged level, which is only asked for its sky here.</summary>
    static LevelAsset? TryLoadLevel(string asset)
    {
        try
        {
            return Env.Instance.Content.GetItem(asset)?.Load<LevelAsset>() ?? Assets.Load<LevelAsset>(asset);
        }
        catch (ContentException error)
        {
            Log.Warning(error.Message);
            return null;
        }
    }
}
