using Engine;
using Engine.Rendering;
using Gameplay.Construction;

namespace Gameplay;

/// <summary>A story's collectable at the end of a stage. It bobs and spins until it is picked up; then it flies to the hero.</summary>
public sealed class StoryItemCollectableObject : Component
{
    /// <summary>How fast it blends between the idle pose and the pick-up, in blends a second.</summary>
    const float BlendSpeed = 4;

    /// <summary>The rotation curves give degrees for each frame at this frame rate.</summary>
    const float CurveFrameRate = 60;

    [Authored] public Transform modelRoot = null!, fxRoot = null!, animationRootMove = null!, animationRootScaleRotate = null!;

    /// <summary>The idle height and spin, over real time.</summary>
    [Authored] public Curve YIdlePositionCurve = Curve.Linear, YIdleRotationCurve = Curve.Linear;

    /// <summary>The pick-up over game time: the height, the share of the way to the camera's x, the spin and the scale.</summary>
    [Authored]
    public Curve YPositionCurve = Curve.Linear, XWorldPositionCurve = Curve.Linear, YRotationCurve = Curve.Linear,
        XZScaleCurve = Curve.Linear, YScaleCurve = Curve.Linear;

    /// <summary>The share of the way to the transport, over the pick-up's time.</summary>
    [Authored] public Curve TargetPlaceUsingCurve = Curve.Linear;

    /// <summary>Switches to try the animation: the next frame starts a pick-up without targets, or resets it, and clears them.</summary>
    [Authored] public bool Play, Reset;

    Transform? cameraTransform, transportTransform;
    Action? onFinished;
    float playingCoeff, animationTime, animationLength, spinAngle;
    bool isPlaying;

    public Data ItemData { get; private set; } = new();

    public SceneObject? MeshOriginal => ItemData.MeshOriginal;

    public Sprite? Icon => ItemData.MiniIcon;

    public Sprite? IconDisabled => ItemData.MiniIconDisabled;

    public Data.Storage StorageType => ItemData.StorageType;

    /// <summary>Called on the template: puts an instance where the ride over a stage ends.</summary>
    public StoryItemCollectableObject SpawnBetween(ConstructionStage afterStage, Data data, bool enabled)
    {
        var copy = Instantiate(this, new Vector3(afterStage.GetWorldTargetPoint(), 0), Quaternion.Identity, afterStage.Transform);
        copy.Init(data);
        copy.SceneObject.SetActive(enabled);
        return copy;
    }

    public void Init(Data data)
    {
        ItemData = data;
        ResetState();
        data.InstantiateObjects(modelRoot, fxRoot);
    }

    /// <summary>Stops a pick-up, and shows the item again.</summary>
    public void ResetState()
    {
        isPlaying = false;
        SceneObject.SetActive(true);
        SetVisible(true);
    }

    /// <summary>Starts the pick-up. Without targets the item stays above its place.</summary>
    /// <param name="onFinished">Called when the item has arrived and is hidden. May be null.</param>
    public void PlayCollectedAnimation(Transform? cameraTransform, Transform? transportTransform, Action? onFinished)
    {
        this.cameraTransform = cameraTransform;
        this.transportTransform = transportTransform;
        this.onFinished = onFinished;
        isPlaying = true;
        animationTime = 0;
        Curve[] curves = [XWorldPositionCurve, YPositionCurve, YRotationCurve, XZScaleCurve, YScaleCurve, TargetPlaceUsingCurve];
        animationLength = curves.Max(curve => curve.LastTime);
        ItemData.PlayClaimedFX();
    }

    protected override void OnFrame()
    {
        ServeSwitches();
        animationTime += Time.Delta;
        playingCoeff = Math.Clamp(playingCoeff + (isPlaying ? BlendSpeed : -BlendSpeed) * Time.Delta, 0, 1);
        Move(animationTime, (float)Time.Real);
        SpinAndScale(animationTime, (float)Time.Real);
        if (!isPlaying || animationTime <= animationLength) return;
        isPlaying = false;
        SetVisible(false);
        onFinished?.Invoke();
    }

    void ServeSwitches()
    {
        if (Play) PlayCollectedAnimation(cameraTransform: null, transportTransform: null, onFinished: null);
        if (Reset) ResetState();
        Play = false;
        Reset = false;
    }

    void Move(float time, float realTime)
    {
        var idle = Vector3.UnitY * YIdlePositionCurve.Evaluate(realTime);
        var pickUp = new Vector3(XWorldPositionCurve.Evaluate(time) * LocalPositionOf(cameraTransform).X, YPositionCurve.Evaluate(time), 0);
        var position = Vector3.Lerp(idle, pickUp, playingCoeff);
        if (isPlaying) position = Vector3.Lerp(position, LocalPositionOf(transportTransform), TargetPlaceUsingCurve.Evaluate(time));
        animationRootMove.LocalPosition = position;
    }

    void SpinAndScale(float time, float realTime)
    {
        float degreesPerFrame = float.Lerp(YIdleRotationCurve.Evaluate(realTime), YRotationCurve.Evaluate(time), playingCoeff);
        spinAngle = (spinAngle + degreesPerFrame * Time.UnscaledDelta * CurveFrameRate) % 360;
        animationRootScaleRotate.LocalAngles = new(0, spinAngle, 0);
        float width = XZScaleCurve.Evaluate(time);
        animationRootScaleRotate.LocalScale = Vector3.Lerp(Vector3.One, new(width, YScaleCurve.Evaluate(time), width), playingCoeff);
    }

    void SetVisible(bool isVisible)
    {
        modelRoot.SceneObject.SetActive(isVisible);
        fxRoot.SceneObject.SetActive(isVisible);
    }

    /// <summary>The origin for a missing target: the transport may be destroyed before the item reaches it.</summary>
    Vector3 LocalPositionOf(Transform? target) => target == null ? default : animationRootMove.Parent!.ToLocal(target.Position);

    /// <summary>The description of an item: its model, icons and effects, and how the hero carries it.</summary>
    [Authored]
    public sealed class Data
    {
        public bool enabled = true;
        public Storage storage;

        /// <summary>Templates; each may be null.</summary>
        public SceneObject? mesh, idleParticles, onClaimParticles;

        /// <summary>Its icons on the HUD's strip: once it is found, and before.</summary>
        public Sprite? miniIcon, miniIconDisabled;

        /// <summary>Its local pose in the hero's slot.</summary>
        public Vector3 offsetInInventory, scaleInInventory = Vector3.One;
        public Quaternion rotationInInventory = Quaternion.Identity;

        SceneObject? onClaimParticlesInstance;

        /// <summary>An item in the inventory is never shown on the hero.</summary>
        public enum Storage { Inventory, Backpack, RightHand, LeftHand }

        public bool Enabled => enabled;
        public Storage StorageType => storage;
        public SceneObject? MeshOriginal => mesh;
        public Sprite? MiniIcon => miniIcon;
        public Sprite? MiniIconDisabled => miniIconDisabled;
        public Vector3 OffsetInInventory => offsetInInventory;
        public Vector3 ScaleInInventory => scaleInInventory;
        public Quaternion RotationInInventory => rotationInInventory;

        /// <summary>Puts an instance of a template under a root, with the root's pose and layer; null without a template.</summary>
        public static SceneObject? Instantiate(SceneObject? template, Transform root, bool isActive = true) => template == null ? null
            : EngineObject.Instantiate(template, root, prepare: copy =>
            {
                copy.Transform.LocalPosition = default;
                copy.Transform.LocalRotation = Quaternion.Identity;
                copy.Transform.LocalScale = Vector3.One;
                copy.Layer = root.SceneObject.Layer;
                copy.SetActive(isActive);
            });

        /// <summary>Creates the model and the effects. The effect of the pick-up waits for <see cref="PlayClaimedFX"/>.</summary>
        public void InstantiateObjects(Transform modelRoot, Transform fxRoot)
        {
            Instantiate(mesh, modelRoot);
            if (Instantiate(idleParticles, fxRoot) is { } idleEffect) ConstructionUtils.PlayEffect(idleEffect);
            onClaimParticlesInstance = Instantiate(onClaimParticles, fxRoot, isActive: false);
        }

        public void PlayClaimedFX()
        {
            Env.Instance.Taptic.Make(HapticPreset.LightImpact);
            if (onClaimParticlesInstance != null) ConstructionUtils.PlayEffect(onClaimParticlesInstance);
            Env.Instance.Sound.Key.Play();
        }
    }
}
