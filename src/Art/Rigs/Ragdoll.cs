/*
 * Gives a figure 11 rigid bodies tied by joints and switches them between following the animation
 * and falling freely. Build creates everything switched off during modelling. GoLimp and Recover
 * set the colliders, the animator and Body.Kinematic, then call Follow, which compares the pelvis
 * with IsLimp and switches bodies and joints to match. Follow also runs on each physics step, so a
 * change of the pelvis's Kinematic flag from elsewhere is picked up there.
 */
using Engine;
using Engine.Animation;
using Engine.Physics;

namespace Art;

/// <summary>
/// The rigid bodies of a figure. They are kinematic while the animator moves it; <see cref="GoLimp"/> disables the animator and
/// clears <see cref="Body.Kinematic"/>, so that the figure falls from its current pose, held together by its joints.
/// </summary>
public sealed class Ragdoll : Component
{
    /// <summary>
    /// The pelvis must stay at index 0, because Follow reads the state of the whole figure from it.
    /// </summary>
    [Authored] List<Body> bodies = [];
    [Authored] List<Collider> colliders = [];
    [Authored] List<Joint> joints = [];

    /// <summary>The bodies, pelvis first.</summary>
    public IReadOnlyList<Body> Bodies => bodies;

    public IReadOnlyList<Collider> Colliders => colliders;

    /// <summary>
    /// Changes only in Follow. It starts false, which agrees with the kinematic bodies that Build
    /// makes.
    /// </summary>
    public bool IsLimp { get; private set; }

    /// <summary>Lets the figure fall.</summary>
    /// <param name="push">A force on each body, for one physics step.</param>
    public void GoLimp(Vector3 push = default)
    {
        // The animator stops first, so that it no longer poses the bones that physics takes over.
        // Without an animator this does nothing.
        GetComponent<Animator>()?.Enabled = false;
        foreach (var collider in colliders) collider.Enabled = true;
        foreach (var body in bodies) body.Kinematic = false;
        // Called here instead of waiting for the next physics step, so that the bodies are enabled
        // before the push reaches them. If the figure is already limp, Follow returns at once and
        // the push is still added.
        Follow();
        foreach (var body in bodies) body.AddForce(push);
    }

    /// <summary>Returns control to the animator.</summary>
    public void Recover()
    {
        foreach (var collider in colliders) collider.Enabled = false;
        foreach (var body in bodies) body.Kinematic = true;
        Follow();
        // Comes last, when joints and bodies are already off and cannot pull against the
        // animation.
        GetComponent<Animator>()?.Enabled = true;
    }

    /// <summary>
    /// Starting k below i visits each pair once: 11 colliders make 55 pairs.
    /// </summary>
    protected override void OnCreated()
    {
        // The limbs overlap, so they must not collide with each other.
        for (int i = 0; i < colliders.Count; i++)
            for (int k = 0; k < i; k++) colliders[i].Ignore(colliders[k]);
    }

    protected override void OnPhysicsStep() => Follow();

    void Follow()
    {
        // Nothing to do while flag and pelvis agree. After GoLimp, Kinematic is false and IsLimp
        // still false, so they differ and the switch below runs once.
        if (IsLimp == !bodies[0].Kinematic) return;
        IsLimp = !IsLimp;
        // Joints go off before the bodies and come on after them, so no joint is active between
        // disabled bodies.
        if (!IsLimp) foreach (var joint in joints) joint.Enabled = false;
        foreach (var body in bodies) body.Enabled = IsLimp;
        if (IsLimp) foreach (var joint in joints) joint.Enabled = true;
    }

    /// <summary>Adds the bodies to a figure during modelling.</summary>
    internal void Build(Figure figure)
    {
        var form = figure.Physique;
        // Must be the first Add, since this puts the pelvis at bodies[0].
        var hips = Add<BoxCollider>(Part.Hips, .3f, default, box => box.Size = new(.28f, .17f, .22f));
        hips.IsFlat = true;
        var chest = Add<BoxCollider>(Part.Chest, .3f, new(0, form.Neck / 2, 0), box => box.Size = new(.32f, form.Neck, .26f));
        Tie(chest, hips, 35, 25);
        var head = Add<SphereCollider>(Part.Head, .2f, new(0, form.HeadHeight, 0), ball => ball.Radius = form.HeadRadii.Y);
        Tie(head, chest, 40, 40);
        foreach (var (arm, hand) in new[] { (Part.ArmL, Part.HandL), (Part.ArmR, Part.HandR) })
        {
            var upper = Limb(arm, form.Arm, .055f);
            Tie(upper, chest, 120, 60);
            Tie(Limb(hand, .13f, .060f), upper, 80, 20);
        }
        // The height left for the lower leg and boot. With Hip .24 and Leg .07 it is .14, and the
        // foot's box hangs from its joint by that much.
        float boot = form.Hip - .03f - form.Leg;
        foreach (var (leg, foot) in new[] { (Part.LegL, Part.FootL), (Part.LegR, Part.FootR) })
        {
            var upper = Limb(leg, form.Leg, .065f);
            Tie(upper, hips, 70, 20);
            Tie(Add<BoxCollider>(foot, .12f, new(0, -boot / 2, -.025f), box => box.Size = new(.15f, boot, .20f)), upper, 50, 15);
        }

        Body Limb(Part part, float length, float radius) => Add<CapsuleCollider>(part, .1f, new(0, -length / 2, 0),
            rod =>
            {
                // The caps reach past both joints: a hand of length .13 and radius .06 gets a
                // height of .25.
                rod.Radius = radius;
                rod.Height = length + 2 * radius;
            });

        // Puts a body and a collider on the part's bone, both disabled until the figure falls. The
        // two lists grow together, so equal indexes belong to the same part.
        Body Add<T>(Part part, float mass, Vector3 center, Action<T> shape) where T : Collider, new()
        {
            var bone = figure.Bone(part);
            bodies.Add(bone.AddComponent<Body>(body =>
            {
                body.Enabled = false;
                body.Kinematic = true;
                body.Mass = mass;
                body.Drag = .2f;
                body.AngularDrag = 2;
            }));
            colliders.Add(bone.AddComponent<T>(collider =>
            {
                collider.Enabled = false;
                collider.Center = center;
                shape(collider);
            }));
            return bodies[^1];
        }

        // The joint sits on the outer part and points to the one nearer the pelvis, so that one
        // must have been added before.
        void Tie(Body part, Body to, float swing, float twist) => joints.Add(part.AddComponent<LimbJoint>(joint =>
        {
            joint.Enabled = false;
            joint.ConnectedBody = to;
            joint.Swing = swing;
            joint.Twist = twist;
        }));
    }
}
