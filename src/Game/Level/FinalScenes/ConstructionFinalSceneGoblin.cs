using Engine;
using Engine.Animation;
using Engine.Rendering;
using Faces;
using Gameplay.Character;
using Modules.UiKit;

namespace Gameplay.Construction;

/// <summary>
/// A goblin guards a prize, and the hero gets past him in one of five ways: those take turns from level to level, or the
/// player chooses between two.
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

    /// <summary>All parts that wear a look's material.</summary>
    [Authored] public List<MeshRenderer> goblinBody = [];
    [Authored] public Animator goblinAnimator = null!;
    [Authored] public AnimationEventsListener goblinAnimationEventsListener = null!;

    /// <summary>Seconds that hero and goblin look at each other first.</summary>
    [Authored] public float interactionDelay = .5f;

    /// <summary>When the goblin roars in the teaser, and when he has done with it.</summary>
    [Authored] public float roarFaceStart = 1, roarDuration = 3;

    [Authored] public float swordInToeDuration = 6, hitAnimationDuration = 3, scaryAnimationDuration = 5, threateningAnimationDuration = 6;
    [Authored] public SceneObject weaponPrefab = null!;
    [Authored] public Dictionary<GoblinSceneVariant, Texture> variantIconsDictionary = [];

    double? sceneStartTime;
    double initTime;

    protected enum Roar { Before, Roaring, After }

    protected GoblinFaces GoblinFaces { get; private set; } = null!;

    protected CharController Character { get; private set; } = null!;

    public GoblinSceneVariant SceneVariant { get; private set; }

    protected Roar GoblinRoarState { get; private set; }

    /// <summary>The scene that plays if the player has no choice. A level that is played again has the same one.</summary>
    public abstract GoblinSceneVariant ResolveSceneVariant();

    /// <summary>The scenes from which the two to choose between are drawn; at least two.</summary>
    public abstract List<GoblinSceneVariant> GetAllowedSceneVariants();

    protected abstract SoundTrackSingle? SoundOf(GoblinSceneVariant way);

    public override void Init()
    {
        DressGoblin();
        SceneVariant = ResolveSceneVariant();
        FinalStateTimeDuration = ResolveSceneDuration();
        initTime = Time.Game;
        GoblinRoarState = Roar.Before;
    }

    /// <summary>The current entry of a rotation that advances once a level. <paramref name="kind"/> is part of the stored keys.</summary>
    protected static GoblinSceneVariant ResolveRotation(string kind, params ReadOnlySpan<GoblinSceneVariant> rotation)
    {
        string levelKey = PREFS_PREFIX + kind + LevelKey, sceneKey = PREFS_PREFIX + kind + SceneKey;
        int level = Env.Instance.Inventory.Level, turn = Preferences.GetInt(sceneKey);
        if (Preferences.GetInt(levelKey) != level)
        {
            Preferences.SetInt(levelKey, level);
            turn = (turn + 1) % rotation.Length;
            Preferences.SetInt(sceneKey, turn);
        }
        return turn >= 0 && turn < rotation.Length ? rotation[turn] : GoblinSceneVariant.None;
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
        if (Env.Instance.ABTestData.IsGoblinSceneChoiceEnabled && GameplayRoom.Current?.UI is { } ui) LetChoose(ui, onFinished);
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

    /// <summary>The hero has done his part.</summary>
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

    void React(FaceState face, int movement)
    {
        goblinFace.SetState(face);
        goblinAnimator.SetTrigger(movement);
    }

    void Act() => Character.DoFinalScene(CharController.FinalScene.Goblin, SceneVariant, PostCharacterAnimation, 0);

    /// <summary>It acts by itself, and is gone when it has done.</summary>
    void DrawSword(int movement)
    {
        var sword = Instantiate(weaponPrefab, Character.Transform.Position, Euler.FromAngles(0, 90, 0));
        sword.Transform.LocalScale = Character.Transform.WorldScale;
        sword.GetComponent<Animator>()!.SetTrigger(movement);
        sword.GetOrAddComponent<AnimationEventsListener>().AddListener(() => Destroy(sword));
    }

    void DressGoblin()
    {
        if (goblinVariants.Count == 0)
        {
            Log.Error("The goblin has nothing to wear; he comes as he is.", this);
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
        var look = goblinVariants[(int)((uint)ordinal % goblinVariants.Count)];
        GoblinFaces = look.Faces;
        foreach (var part in goblinBody) part.Material = look.Material;
        goblinFace.SetState(GoblinFaces.Idle);
    }

    void LetChoose(GameplayRoomUI ui, Action onFinished)
    {
        var ways = GetAllowedSceneVariants();
        int left = GameRandom.Range(0, ways.Count), right = (left + GameRandom.Range(1, ways.Count)) % ways.Count;
        ui.ShowWaitingForChoose([variantIconsDictionary[ways[left]], variantIconsDictionary[ways[right]]], choice =>
        {
            SceneVariant = ways[choice == 0 ? left : right];
            FinalStateTimeDuration = ResolveSceneDuration();
            TimerComponent.Create(SceneObject, FinalStateTimeDuration, onFinished);
            Character.OverrideFace(null);
            DoScene();
        });
    }
}
