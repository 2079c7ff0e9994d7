using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Art;

/// <summary>
/// A humanoid rig: hips, chest and head rotate, arms aim, and feet are planted on the ground. It faces the viewer, so its left is
/// on the screen's right. <see cref="Motion"/> adds procedural motion on top of any clip.
/// </summary>
public sealed class Figure : Rig
{
    const float Walking = .3f;                      // slower than this, feet step as their clip says

    static readonly int gazeChannel = Channel.Of("gaze"), eyesChannel = Channel.Of("eyes"), mouthChannel = Channel.Of("mouth");
    static readonly int angle = Animator.IdOf("Angle"), speedNumber = Animator.IdOf("Speed");

    /// <summary>How many this world has made. It seeds their motion, which is thus the same in each run of a test.</summary>
    static readonly PerWorld<int> made = new(() => 0);

    [Authored] Bone[] parts = new Bone[11];

    Limbs? limbs;
    Animator? animator;
    Vector3 lastPosition;
    float speed;
    bool hasLastPosition;

    [Authored] public Physique Physique { get; private set; } = new();

    public Figure() => Motion = new(++made.Value);

    /// <summary>
    /// The two decals of the face. Code that assigns other materials must set <see cref="FaceFollowsClips"/> to false.
    /// </summary>
    [Authored] public MeshRenderer Eyes { get; private set; } = null!;

    [Authored] public MeshRenderer Mouth { get; private set; } = null!;

    [Authored] public bool FaceFollowsClips { get; set; } = true;

    /// <summary>The sockets for held and carried items.</summary>
    [Authored] public Transform LeftHand { get; private set; } = null!;

    [Authored] public Transform RightHand { get; private set; } = null!;

    [Authored] public Transform Back { get; private set; } = null!;

    public ProceduralMotion Motion { get; }

    public Vector3 HeadCenter => new(0, Physique.HeadHeight, 0);

    /// <summary>The mesh builder of a body part during modelling; its joint is at the origin.</summary>
    public MeshBuilder this[Part part] => Shape(parts[(int)part]);

    public Bone Bone(Part part) => parts[(int)part];

    public void Begin(Physique physique)
    {
        Physique = physique;
        Begin();
    }

    public override void Begin()
    {
        base.Begin();
        var hips = Joint(Part.Hips, Body, 0, Physique.Hip);
        var chest = Joint(Part.Chest, hips, 0, .05f);
        Joint(Part.Head, chest, 0, Physique.Neck);
        Joint(Part.HandL, Joint(Part.ArmL, chest, Physique.ShoulderWidth, Physique.Shoulder), 0, -Physique.Arm);
        Joint(Part.HandR, Joint(Part.ArmR, chest, -Physique.ShoulderWidth, Physique.Shoulder), 0, -Physique.Arm);
        Joint(Part.FootL, Joint(Part.LegL, hips, Physique.HipWidth, -.03f), 0, -Physique.Leg);
        Joint(Part.FootR, Joint(Part.LegR, hips, -Physique.HipWidth, -.03f), 0, -Physique.Leg);
        Eyes = Decal("eyes", Faces.Of(Art.Eyes.Calm), new(0, Physique.EyeHeight), Physique.EyeSize);
        Mouth = Decal("mouth", Faces.Of(Art.Mouth.Smile), new(0, Physique.MouthHeight), Physique.MouthSize);
        LeftHand = AddSocket("holdL", "handL", new(0, -.13f, 0));
        RightHand = AddSocket("holdR", "handR", new(0, -.13f, 0));
        Back = AddSocket("carried", "chest", new(0, .12f, -.20f));

        Bone Joint(Part part, Bone parent, float x, float y)
        {
            string name = part.ToString();
            return parts[(int)part] = Add(char.ToLowerInvariant(name[0]) + name[1..], parent, new(x, y, 0), isFree: true);
        }
    }

    MeshRenderer Decal(string name, Material face, Vector2 middle, float size)
    {
        var center = HeadCenter;
        var radii = Physique.HeadRadii * 1.014f;
        var head = parts[(int)Part.Head].Transform;
        return head.Show(name, mesh => mesh.Decal(center, radii, middle, new(size)), face, Materials.FaceOrder, shadow: false);
    }

    internal override void Finish(Model model)
    {
        base.Finish(model);
        AddComponent<Ragdoll>().Build(this);
    }

    public override void ApplyPose(Pose pose, float seconds)
    {
        if (seconds > 0)
        {
            Walk(seconds);
            if (animator != null) Motion.Lean = animator.GetNumber(angle);
            Motion.AddTo(pose, ModelSpace.Mirrored(Transform.RenderMatrix), seconds);
        }
        base.ApplyPose(pose, seconds);
        var gaze = pose[gazeChannel];
        if (FaceFollowsClips) ShowFace(pose);
        var look = Matrix4x4.CreateTranslation(-HeadCenter) * MeshBuilder.Rotation(gaze.X, gaze.Y, 0)
            * Matrix4x4.CreateTranslation(HeadCenter);
        Eyes.Transform.SetLocal(ModelSpace.Mirrored(look));
        Mouth.Transform.SetLocal(ModelSpace.Mirrored(look));
    }

    protected override void OnCreated() => animator = GetComponent<Animator>();

    protected override bool IsExtra(Bone bone)
    {
        if (!base.IsExtra(bone)) return false;
        foreach (var part in parts) if (ReferenceEquals(part, bone)) return false;
        return true;
    }

    protected override void PlaceParts(Pose pose, in Matrix4x4 at)
    {
        limbs ??= new(Physique, Body, Bone(Part.Hips), Bone(Part.Chest));
        limbs.PlaceHips(pose, at);
        Bone(Part.Chest).ApplyPose(pose, at);
        Bone(Part.Head).ApplyPose(pose, at);
        limbs.PlaceArm(pose, Bone(Part.ArmL), Bone(Part.HandL), 1);
        limbs.PlaceArm(pose, Bone(Part.ArmR), Bone(Part.HandR), -1);
        limbs.PlaceLeg(pose, Bone(Part.LegL), Bone(Part.FootL), 1);
        limbs.PlaceLeg(pose, Bone(Part.LegR), Bone(Part.FootR), -1);
    }

    /// <summary>
    /// Matches the stride to the distance really covered, so that no foot slides, and passes the speed to the controller.
    /// </summary>
    void Walk(float seconds)
    {
        var position = Transform.RenderMatrix.Translation;
        float now = hasLastPosition ? new Vector2(position.X - lastPosition.X, position.Z - lastPosition.Z).Length() / seconds : 0;
        lastPosition = position;
        hasLastPosition = true;
        if (now > 30) return;                       // teleported
        speed += (now - speed) * (1 - MathF.Exp(-20 * seconds));
        if (animator == null) return;
        animator.SetNumber(speedNumber, speed);
        if (speed > Walking) animator.Player.MatchGroundSpeed(speed, Transform.WorldScale.X);
    }

    void ShowFace(Pose pose)
    {
        Eyes.Material = Faces.Of(Faces.Eyes(pose.GetString(eyesChannel)));
        Mouth.Material = Faces.Of(Faces.Mouth(pose.GetString(mouthChannel)));
    }
}
