using Engine;
using Engine.Animation;
using Engine.Rendering;

namespace Art;

/// <summary>
/// Procedural animation on top of any clip: breathing, blinking, looking at a point, standing on a slope, and knees that absorb
/// the bumps of a vehicle.
/// </summary>
/// <param name="seed">A random seed per character, so that no two breathe in sync.</param>
public sealed class ProceduralMotion(int seed)
{
    static readonly int body = Channel.Of("body"), hipsAt = Channel.Of("hips.at"), chest = Channel.Of("chest"),
        chestSize = Channel.Of("chest.size"), head = Channel.Of("head"), headAt = Channel.Of("head.at"), armL = Channel.Of("armL"),
        armR = Channel.Of("armR"), gaze = Channel.Of("gaze"), eyes = Channel.Of("eyes"), slopes = Channel.Of("slope"),
        shiver = Channel.Of("shiver"), riding = Channel.Of("riding");

    const float LongestStep = 1 / 60f;              // longer steps make stiff springs unstable

    float time, nextBlink = 1, slope, slopeSpeed, bump, bumpSpeed, lastHeight, lastRise;
    Vector2 look;
    bool started;

    public float Breath { get; set; } = 1;
    public bool Blinks { get; set; } = true;

    /// <summary>The world position to look at, or null.</summary>
    public Vector3? LookAt { get; set; }

    /// <summary>The ground's slope in degrees: -26.5 falls to the right, 26.5 rises.</summary>
    public float Lean { get; set; }

    public void AddTo(Pose pose, in Matrix4x4 at, float seconds)
    {
        time += seconds;
        Breathe(pose);
        Tremble(pose);
        Blink(pose);
        Look(pose, at, seconds);
        Balance(pose, seconds);
        if (pose[riding].X > 0) Bounce(pose, at.Translation.Y, seconds);
    }

    void Breathe(Pose pose)
    {
        float air = MathF.Sin(time * 2.5f + seed), late = MathF.Sin(time * 2.5f + seed - .5f);
        pose[chestSize].X += .018f * air * Breath;
        pose[headAt].Y += .006f * late * Breath;
        pose[armL].X += 1.6f * late * Breath;
        pose[armR].X += 1.6f * late * Breath;
    }

    /// <summary>Adds a tremble whose amplitude clips set, as in "shiver .01".</summary>
    void Tremble(Pose pose)
    {
        float much = pose[shiver].X, wave = MathF.Sin(time * 82), other = MathF.Sin(time * 69 + 1);
        pose[hipsAt].X += much * wave;
        pose[head].Z += much * 260 * other;
        pose[armL].X += much * 420 * other;
        pose[armR].X -= much * 420 * wave;
    }

    void Blink(Pose pose)
    {
        if (time > nextBlink + .09f)
            nextBlink = time + (Noise.At((int)(time * 10), seed) > .6f ? .12f : Noise.Between(1.6f, 4.2f, (int)(time * 10), seed, 1));
        if (Blinks && time > nextBlink && Faces.Eyes(pose.GetString(eyes)) is Eyes.Calm or Eyes.Firm or Eyes.Sad)
            pose.SetString(eyes, nameof(Eyes.Shut));
    }

    void Look(Pose pose, in Matrix4x4 at, float seconds)
    {
        var goal = Vector2.Zero;
        if (LookAt is { } point)
        {
            var delta = ModelSpace.Mirrored(point) - at.Translation - new Vector3(0, .95f, 0);
            float yaw = MathF.Atan2(delta.X, delta.Z) * Euler.ToDegrees - pose[body].Y;
            float pitch = -MathF.Atan2(delta.Y, new Vector2(delta.X, delta.Z).Length()) * Euler.ToDegrees;
            goal = new(Math.Clamp(pitch, -30, 30), Math.Clamp(yaw - 360 * MathF.Round(yaw / 360), -75, 75));
        }
        look += (goal - look) * (1 - MathF.Exp(-9 * seconds));
        var lead = goal - look;                             // the eyes arrive first
        pose[gaze] += new Vector3(Math.Clamp(look.X * .15f + lead.X * .3f, -7, 7), Math.Clamp(look.Y * .12f + lead.Y * .25f, -9, 9), 0);
        pose[head] += new Vector3(look.X * .65f, look.Y * .60f, look.Y * .08f);
        pose[chest] += new Vector3(look.X * .10f, look.Y * .22f, 0);
    }

    void Balance(Pose pose, float seconds)
    {
        for (float left = seconds; left > 0; left -= LongestStep)
        {
            float step = MathF.Min(left, LongestStep);
            slopeSpeed += ((Lean - slope) * 170 - slopeSpeed * 17) * step;
            slope += slopeSpeed * step;
        }
        pose[slopes].X += slope;
        float sway = Math.Clamp(slopeSpeed * .05f, -14, 14), strain = MathF.Abs(slope) / 26.5f;
        pose[chest].Z -= sway;
        pose[head].Z -= slope * .12f;
        pose[hipsAt].Y -= .022f * strain;
        pose[armL].X += MathF.Abs(sway) * 1.5f + strain * 12;
        pose[armR].X += MathF.Abs(sway) * 1.5f + strain * 12;
    }

    /// <summary>The body is a weight on soft knees: it sinks when the floor comes up and floats when it drops.</summary>
    void Bounce(Pose pose, float height, float seconds)
    {
        if (seconds <= 0) return;
        float rise = started ? (height - lastHeight) / seconds : 0, push = started ? (rise - lastRise) / seconds : 0;
        lastHeight = height;
        lastRise = rise;
        started = true;
        for (float left = seconds; left > 0; left -= LongestStep)
        {
            float step = MathF.Min(left, LongestStep);
            bumpSpeed += (-bump * 260 - bumpSpeed * 15 - Math.Clamp(push, -60, 60) * .55f) * step;
            bump = Math.Clamp(bump + bumpSpeed * step, -.075f, .05f);
        }
        pose[hipsAt].Y += bump;
        pose[chest].X -= bump * 110;
        pose[head].X += bump * 150;
        pose[armL].X += Math.Clamp(bumpSpeed * 26, -18, 34);
        pose[armR].X += Math.Clamp(bumpSpeed * 22, -18, 30);
    }
}
