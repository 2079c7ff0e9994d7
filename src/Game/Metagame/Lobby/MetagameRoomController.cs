using Engine;
using Engine.Animation;
using Engine.Rendering;
using Gameplay;
using Gameplay.Character;

/// <summary>Runs the lobby's scene: the hero by his fire, under the sky of the levels that he is at.</summary>
public sealed class MetagameRoomController : RoomController
{
    const float FacingDegrees = -90;

    /// <summary>Decorations that can be bought; none in a lobby that doesn't grow.</summary>
    [Authored] public UpgradesController? Upgrades;

    /// <summary>Below it stands the hero.</summary>
    [Authored] public Transform characterPivot = null!;
    [Authored] public CameraAnimation cameraAnimation = null!;

    /// <summary>Shown when another skin takes the place.</summary>
    [Authored] public SceneObject? onHeroChangedParticle;

    /// <summary>Starts anew whenever another hero takes the place, and lets him pop up.</summary>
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
        Env.Instance.Sound.FireCamp.Play();
        RefreshCharacter();
        var level = Env.Instance.LevelChains.GetChain(Inventory.Level)!.ChainItems[Inventory.Level];
        var looks = LevelChainVisualConfig.Load(level.LevelChainLineConfig);
        var own = TryLoadLevel(level.LevelConfig.LevelAsset);
        cameraAnimation.GetComponent<Skybox>()!.Material = own?.SpecialMaterialForLobbySky ?? looks?.GetRandomMetagameSkybox();
        if ((own?.SpecialMaterialForLobbyBg ?? looks?.GetRandomMetagameLobbyBg()) is { } ground) lobbyBackGroundQuad.Material = ground;
    }

    /// <summary>Takes the skin that is in use, if another one stands there.</summary>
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
        currentCharacter = Inventory.Skin.LoadAndInstantiateCurrentItem<SkinAsset>()?.GetComponent<MetaCharController>();
        if (currentCharacter == null) return;
        currentCharacter.Transform.SetParent(characterPivot, false);
        currentCharacter.Transform.LocalAngles = new(0, FacingDegrees, 0);
        currentCharacter.Enabled = true;
        itemAnimator?.Rebind();
    }

    /// <summary>For developers: feeds the pig.</summary>
    public void AddPiggyCoins()
    {
        Room?.UI?.PiggyBank.AddCoins(Env.Instance.ABTestData.gameCoinDenomination, Vector3.Zero);
        Env.Instance.PiggyBank.ApplyPiggyCoins();
    }

    /// <summary>For developers: empties it.</summary>
    public void RemovePiggyCoins()
    {
        Inventory.PiggyCoins.TrySpend(Inventory.PiggyCoins.Count);
        Env.Instance.PiggyBank.ClearTempCoins();
        Storage.Save();
        Room?.UI?.PiggyBank.Refresh();
    }

    /// <summary>If it is due. A pig that it fills up opens at once.</summary>
    public void GiveRewardForReturn()
    {
        if (!new RewardForReturnController().TryGiveReward()) return;
        var pig = Env.Instance.PiggyBank;
        pig.AddPiggyCoins(Env.Instance.ABTestData.passiveReward);
        pig.ApplyPiggyCoins();
        Room?.UI?.ShowRewardForReturn(() =>
        {
            if (pig.PiggyCoins >= pig.MaxPiggyCoins) Room?.UI?.ShowPiggyBankScreen();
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

    public void SetSceneHidden(bool state) => SceneObject.SetActive(!state);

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
