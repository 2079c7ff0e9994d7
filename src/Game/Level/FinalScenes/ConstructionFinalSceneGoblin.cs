using Engine;
using Engine.Animation;
using Engine.Rendering;
using Faces;
using Gameplay.Character;
using Modules.UiKit;

namespace Gameplay.Construction;

/// <summary>
/// Base of the final scenes in which a goblin guards a prize. The hero beats him in one of five scene variants, which rotate from level to
/// level unless the player may choose between two.
/// </summary>
public abstract class ConstructionFinalSceneGoblin : ConstructionFinalSceneVariant
{
    const string PREFS_PREFIX = "GoblinScene", PREFS_KEY_GOBLIN_ORDINAL = "_ordinal", LevelKey = "_lvl", SceneKey = "_scene";

    /// <summary>Triggers of the animators of the goblin, the sword and the princess.</summary>
    protected internal static readonly int SadKey = Animator.IdOf("Sad"), FallKey = Animator.IdOf("Fall"),
        HitKey = Animator.IdOf("Hit"), SwordInToeKey = Animator.IdOf("SwordInToe"), JoyKey = Animator.IdOf("Joy"),
        ScaryKey = Animator.IdOf("Scary"), Idle2Key = Animator.IdOf("Idle2");

    [Authored] public FaceController goblinFace = null!;
    [Authored] public List<GoblinVariant> goblinVariants = [];

    /// <summary>The renderers that get the goblin variant's material.</summary>
    [Authored] public List<MeshRenderer> goblinBody = [];
    [Authored] public Animator goblinAnimator = null!;
    [Authored] public AnimationEventsListener goblinAnimationEventsListener = null!;

    /// <summary>Seconds from the start of the action to the scene, when no choice is offered.</summary>
    [Authored] public float interactionDelay = .5f;

    /// <summary>Seconds after <see cref="Init"/> at which the roar face starts and ends.</summary>
    [Authored] public float roarFaceStart = 1, roarDuration = 3;

    [Authored] public float swordInToeDuration = 6, hitAnimationDuration = 3, scaryAnimationDuration = 5, threateningAnimationDuration = 6;
    [Authored] public SceneObject weaponPrefab = null!;
    [Authored] public VariantIconDictionary variantIconsDictionary = [];

    double? sceneStartTime;
    double initTime;

    public enum Roar { Before, Roaring, After }

    public GoblinFaces GoblinFaces { get; private set; } = null!;

    /// <summary>The acting character; null until the action starts.</summary>
    public CharController Character { get; private set; } = null!;

    public GoblinSceneVariant SceneVariant { get; private set; }

    public Roar GoblinRoarState { get; private set; }

    /// <summary>The scene that plays if the player has no choice. A level that is played again has the same one.</summary>
    public abstract GoblinSceneVariant ResolveSceneVariant();

    /// <summary>The scenes from which the two to choose between are drawn; at least two.</summary>
    public abstract List<GoblinSceneVariant> GetAllowedSceneVariants();

    protected abstract SoundTrackSingle? SoundOf(GoblinSceneVariant variant);

    public override void Init()
    {
        ApplyGoblinVariant();
        SceneVariant = ResolveSceneVariant();
        FinalStateTimeDuration = ResolveSceneDuration();
        initTime = Time.Game;
        GoblinRoarState = Roar.Before;
    }

    /// <summary>The current entry of a rotation that advances once a level. <paramref name="kind"/> is part of the stored keys.</summary>
    protected static GoblinSceneVariant ResolveRotation(string kind, params ReadOnlySpan<GoblinSceneVariant> rotation)
    {
        string levelKey = PREFS_PREFIX + kind + LevelKey, sceneKey = PREFS_PREFIX + kind + SceneKey;
        int level = Env.Instance.Inventory.Level, index = Preferences.GetInt(sceneKey);
        if (Preferences.GetInt(levelKey) != level)
        {
            Preferences.SetInt(levelKey, level);
            index = (index + 1) % rotation.Length;
            Preferences.SetInt(sceneKey, index);
        }
        return index >= 0 && index < rotation.Length ? rotation[index] : GoblinSceneVariant.None;
    }

    public float ResolveSceneDuration() => SceneVariant switch
    {
        GoblinSceneVariant.HandHit or GoblinSceneVariant.SwordHit => hitAnimationDuration,
        GoblinSceneVariant.SwordInToe => swordInToeDuration,
        GoblinSceneVariant.ScaryGoblin => scaryAnimationDuration,
        GoblinSceneVariant.Threatening => threateningAnimationDuration,
        _ => 0,
    };

    public override void StartActions(CharController character, int rewardedMoney, Action onFinished)
    {
        Character = character;
        DespawnTransportAndItems(character);
        character.DoUpdate(TransportController.State.Idle, null, null, isTransition: true, isMinigame: false);
        character.OverrideFace(character.Faces.Threatening);
        if (Env.Instance.ABTestData.IsGoblinSceneChoiceEnabled && GameplayRoom.Current?.UI is { } ui) OfferChoice(ui, onFinished);
        else
        {
            TimerComponent.Create(SceneObject, FinalStateTimeDuration, onFinished);
            sceneStartTime = Time.Game;
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        double age = Time.Game - initTime;
        if (GoblinRoarState == Roar.Before && age > roarFaceStart)
        {
            GoblinRoarState = Roar.Roaring;
            goblinFace.SetState(GoblinFaces.Roar);
        }
        else if (GoblinRoarState == Roar.Roaring && age > roarDuration)
        {
            GoblinRoarState = Roar.After;
            goblinFace.SetState(GoblinFaces.Idle);
        }
        if (!(Time.Game - sceneStartTime > interactionDelay)) return;
        sceneStartTime = null;
        DoScene();
    }

    protected virtual void DoScene()
    {
        SoundOf(SceneVariant)?.Play(Transform.Position);
        switch (SceneVariant)
        {
            case GoblinSceneVariant.HandHit or GoblinSceneVariant.SwordHit: DoHitScene(); break;
            case GoblinSceneVariant.SwordInToe: DoSwordInToe(); break;
            case GoblinSceneVariant.ScaryGoblin: DoScaryScene(); break;
            case GoblinSceneVariant.Threatening: DoThreateningScene(); break;
        }
    }

    /// <summary>Called when the character's animation has reached its decisive event.</summary>
    protected virtual void PostCharacterAnimation()
    {
        if (SceneVariant is GoblinSceneVariant.HandHit or GoblinSceneVariant.SwordHit) DoGoblinDeadAnimation();
    }

    protected void DoGoblinDeadAnimation() => React(GoblinFaces.Dead, FallKey);

    protected virtual void DoHitScene()
    {
        Act();
        if (SceneVariant == GoblinSceneVariant.SwordHit) DrawSword(HitKey);
    }

    protected virtual void DoThreateningScene()
    {
        React(GoblinFaces.Sad, SadKey);
        Act();
    }

    protected virtual void DoSwordInToe()
    {
        React(GoblinFaces.Pain, SwordInToeKey);
        Act();
        DrawSword(SwordInToeKey);
    }

    protected virtual void DoScaryScene()
    {
        React(GoblinFaces.Fright, ScaryKey);
        Act();
    }

    void React(FaceState face, int trigger)
    {
        goblinFace.SetState(face);
        goblinAnimator.SetTrigger(trigger);
    }

    void Act() => Character.DoFinalScene(CharController.FinalScene.Goblin, SceneVariant, PostCharacterAnimation, 0);

    /// <summary>Spawns a sword with an animation of its own, at whose event it is destroyed.</summary>
    void DrawSword(int trigger)
    {
        var sword = Instantiate(weaponPrefab, Character.Transform.Position, Euler.FromAngles(0, 90, 0));
        sword.Transform.LocalScale = Character.Transform.WorldScale;
        sword.GetComponent<Animator>()!.SetTrigger(trigger);
        sword.GetOrAddComponent<AnimationEventsListener>().AddListener(() => Destroy(sword));
    }

    void ApplyGoblinVariant()
    {
        if (goblinVariants.Count == 0)
        {
            Log.Error("The list of goblin variants is empty; the template's material is kept.", this);
            GoblinFaces = new();
            return;
        }
        const string ordinalKey = PREFS_PREFIX + PREFS_KEY_GOBLIN_ORDINAL;
        int ordinal = Preferences.GetInt(ordinalKey);
        // A level that is entered again keeps its goblin.
        int level = Env.Instance.Inventory.Level;
        if (Preferences.GetInt(ordinalKey + LevelKey) == level) ordinal--;
        Preferences.SetInt(ordinalKey, ordinal + 1);
        Preferences.SetInt(ordinalKey + LevelKey, level);
        var variant = goblinVariants[(int)((uint)ordinal % goblinVariants.Count)];
        GoblinFaces = variant.Faces;
        foreach (var renderer in goblinBody) renderer.Material = variant.Material;
        goblinFace.SetState(GoblinFaces.Idle);
    }

    void OfferChoice(GameplayRoomUI ui, Action onFinished)
    {
        var allowed = GetAllowedSceneVariants();
        int left = GameRandom.Range(0, allowed.Count), right = (left + GameRandom.Range(1, allowed.Count)) % allowed.Count;
        ui.ShowWaitingForChoose([variantIconsDictionary[allowed[left]], variantIconsDictionary[allowed[right]]], choice =>
        {
            SceneVariant = allowed[choice == 0 ? left : right];
            FinalStateTimeDuration = ResolveSceneDuration();
            TimerComponent.Create(SceneObject, FinalStateTimeDuration, onFinished);
            Character.OverrideFace(null);
            DoScene();
        });
    }
}

/// <summary>The icon of each scene variant in the player's choice.</summary>
public sealed class VariantIconDictionary : Dictionary<GoblinSceneVariant, Texture>;
