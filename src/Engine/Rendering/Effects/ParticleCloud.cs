namespace Engine.Rendering;

/// <summary>One particle.</summary>
public struct Particle
{
    public Vector3 Position, Velocity;
    public float Age, Lifetime, Size, Rotation, Spin, Tone;

    public readonly float Remaining => Lifetime - Age;
}

/// <summary>The living particles of one source. It has its own random numbers, so that no effect changes the game's.</summary>
sealed class ParticleCloud
{
    Particle[] all = [];
    Random? random;

    public int Count { get; private set; }

    public Span<Particle> Living => all.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public void Add(Particles source)
    {
        if (Count >= source.MaxParticles) return;
        if (Count == all.Length) Array.Resize(ref all, Math.Clamp(Count * 2, 16, Math.Max(source.MaxParticles, 16)));
        random ??= new Random(source.InstanceId);
        var (place, way) = Start(source);
        if (!source.IsLocal)
        {
            place = source.Transform.ToWorld(place);
            way = source.Transform.DirectionToWorld(way);
        }
        all[Count++] = new()
        {
            Position = place,
            Velocity = way * source.Speed.At(Next()),
            Lifetime = MathF.Max(source.Lifetime.At(Next()), .001f),
            Size = source.Size.At(Next()),
            Rotation = source.StartRotation.At(Next()),
            Spin = source.Spin.At(Next()),
            Tone = Next(),
        };
    }

    public void Move(Particles source, float step)
    {
        float slower = MathF.Pow(1 - Math.Clamp(source.Drag, 0, 1), step);
        for (int i = 0; i < Count; i++)
        {
            ref var one = ref all[i];
            one.Age += step;
            if (one.Age >= one.Lifetime)
            {
                all[i--] = all[--Count];
                continue;
            }
            one.Velocity = (one.Velocity + source.Gravity * step) * slower;
            one.Position += one.Velocity * step;
            one.Rotation += one.Spin * step;
        }
    }

    public void Draw(Particles source, DrawContext context)
    {
        if (Count == 0) return;
        var at = source.IsLocal ? source.Transform.RenderMatrix : Matrix4x4.Identity;
        if (source.Mesh is { } mesh)
        {
            if (source.Material is { } look) foreach (ref var one in Living) context.Mesh(mesh, PoseOf(source, one) * at, look);
            return;
        }
        var material = source.Material ?? Material.Of(source.Texture ?? Dots.Soft, source.IsAdditive ? Blend.Add : Blend.Normal);
        var view = context.Camera.Transform;
        var right = view.Right;
        var up = view.Up;
        foreach (ref var one in Living)
        {
            var place = Vector3.Transform(one.Position, at);
            float share = one.Age / one.Lifetime, size = SizeOf(source, one) / 2, length = size;
            float angle = one.Rotation * Euler.ToRadians;
            if (source.Stretch > 0)
            {
                angle = MathF.Atan2(Vector3.Dot(one.Velocity, up), Vector3.Dot(one.Velocity, right));
                length += one.Velocity.Length() * source.Stretch;
            }
            var x = (right * MathF.Cos(angle) + up * MathF.Sin(angle)) * length;
            var y = (up * MathF.Cos(angle) - right * MathF.Sin(angle)) * size;
            var color = source.OtherColor is { } other ? Color.Lerp(source.StartColor, other, one.Tone) : source.StartColor;
            context.Quad(material, place - x - y, place + x - y, place + x + y, place - x + y, new(0, 0, 1, 1),
                color * source.Fade.Evaluate(share));
        }
    }

    static float SizeOf(Particles source, in Particle one) => one.Size * (source.Growth?.Evaluate(one.Age / one.Lifetime) ?? 1);

    /// <summary>Solid ones tumble around an axis of their own, and shrink at the end instead of fading.</summary>
    static Matrix4x4 PoseOf(Particles source, in Particle one)
    {
        float end = Math.Clamp(one.Remaining / one.Lifetime * 5, 0, 1);
        var axis = Vector3.Normalize(new Vector3(one.Tone - .5f, .3f, 1));
        return Matrix4x4.CreateScale(MathF.Max(SizeOf(source, one) * end, 1e-4f))
            * Matrix4x4.CreateFromAxisAngle(axis, one.Rotation * Euler.ToRadians) * Matrix4x4.CreateTranslation(one.Position);
    }

    (Vector3 Place, Vector3 Way) Start(Particles source)
    {
        var size = source.SourceSize;
        switch (source.Source)
        {
            case ParticleSource.Box:
                return (new Vector3(Next() - .5f, Next() - .5f, Next() - .5f) * size, Vector3.UnitY);
            case ParticleSource.Cone:
                float around = Next() * MathF.Tau, outward = MathF.Sqrt(Next()), lean = source.Angle * Euler.ToRadians * outward;
                var side = new Vector3(MathF.Cos(around), 0, MathF.Sin(around));
                return (side * outward * size.X, side * MathF.Sin(lean) + Vector3.UnitY * MathF.Cos(lean));
            default:
                var way = Vector3.Normalize(new Vector3(Next() - .5f, Next() - .5f, Next() - .5f) + new Vector3(1e-5f));
                return (way * size.X * Next(), way);
        }
    }

    float Next() => random!.NextSingle();
}
