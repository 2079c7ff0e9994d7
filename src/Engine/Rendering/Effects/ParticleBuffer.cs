namespace Engine.Rendering;

/// <summary>One particle.</summary>
public struct Particle
{
    public Vector3 Position, Velocity;
    public float Age, Lifetime, Size, Rotation, Spin, ColorBlend;

    public readonly float Remaining => Lifetime - Age;
}

/// <summary>
/// The live particles of one emitter. It has its own random generator, so that effects don't disturb the game's sequence.
/// </summary>
sealed class ParticleBuffer
{
    Particle[] all = [];
    Random? random;

    public int Count { get; private set; }

    public Span<Particle> Alive => all.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public void Add(Particles source)
    {
        if (Count >= source.MaxParticles) return;
        if (Count == all.Length) Array.Resize(ref all, Math.Clamp(Count * 2, 16, Math.Max(source.MaxParticles, 16)));
        random ??= new Random(source.InstanceId);
        var (position, direction) = Start(source);
        if (!source.IsLocal)
        {
            position = source.Transform.ToWorld(position);
            direction = source.Transform.DirectionToWorld(direction);
        }
        all[Count++] = new()
        {
            Position = position,
            Velocity = direction * source.Speed.At(Next()),
            Lifetime = MathF.Max(source.Lifetime.At(Next()), .001f),
            Size = source.Size.At(Next()),
            Rotation = source.StartRotation.At(Next()),
            Spin = source.Spin.At(Next()),
            ColorBlend = Next(),
        };
    }

    public void Move(Particles source, float step)
    {
        float damping = MathF.Pow(1 - Math.Clamp(source.Drag, 0, 1), step);
        for (int i = 0; i < Count; i++)
        {
            ref var particle = ref all[i];
            particle.Age += step;
            if (particle.Age >= particle.Lifetime)
            {
                all[i--] = all[--Count];
                continue;
            }
            particle.Velocity = (particle.Velocity + source.Gravity * step) * damping;
            particle.Position += particle.Velocity * step;
            particle.Rotation += particle.Spin * step;
        }
    }

    public void Draw(Particles source, DrawContext context)
    {
        if (Count == 0) return;
        var at = source.IsLocal ? source.Transform.RenderMatrix : Matrix4x4.Identity;
        if (source.Mesh is { } mesh)
        {
            if (source.Material is { } meshMaterial)
                foreach (ref var particle in Alive) context.Mesh(mesh, PoseOf(source, particle) * at, meshMaterial);
            return;
        }
        var material = source.Material ?? Material.Of(source.Texture ?? Dots.Soft, source.IsAdditive ? Blend.Add : Blend.Normal);
        var view = context.Camera.Transform;
        var right = view.Right;
        var up = view.Up;
        foreach (ref var particle in Alive)
        {
            var position = Vector3.Transform(particle.Position, at);
            float life = particle.Age / particle.Lifetime, size = SizeOf(source, particle) / 2, length = size;
            float angle = particle.Rotation * Euler.ToRadians;
            if (source.Stretch > 0)
            {
                angle = MathF.Atan2(Vector3.Dot(particle.Velocity, up), Vector3.Dot(particle.Velocity, right));
                length += particle.Velocity.Length() * source.Stretch;
            }
            var x = (right * MathF.Cos(angle) + up * MathF.Sin(angle)) * length;
            var y = (up * MathF.Cos(angle) - right * MathF.Sin(angle)) * size;
            var color = source.OtherColor is { } other ? Color.Lerp(source.StartColor, other, particle.ColorBlend) : source.StartColor;
            context.Quad(material, position - x - y, position + x - y, position + x + y, position - x + y, new(0, 0, 1, 1),
                color * source.ColorOverLifetime.Evaluate(life));
        }
    }

    static float SizeOf(Particles source, in Particle particle) =>
        particle.Size * (source.SizeOverLifetime?.Evaluate(particle.Age / particle.Lifetime) ?? 1);

    /// <summary>Mesh particles tumble around their own axis, and shrink at the end of their life instead of fading.</summary>
    static Matrix4x4 PoseOf(Particles source, in Particle particle)
    {
        float end = Math.Clamp(particle.Remaining / particle.Lifetime * 5, 0, 1);
        var axis = Vector3.Normalize(new Vector3(particle.ColorBlend - .5f, .3f, 1));
        return Matrix4x4.CreateScale(MathF.Max(SizeOf(source, particle) * end, 1e-4f))
            * Matrix4x4.CreateFromAxisAngle(axis, particle.Rotation * Euler.ToRadians) * Matrix4x4.CreateTranslation(particle.Position);
    }

    (Vector3 Place, Vector3 Way) Start(Particles source)
    {
        var size = source.ShapeSize;
        switch (source.Shape)
        {
            case EmitterShape.Box:
                return (new Vector3(Next() - .5f, Next() - .5f, Next() - .5f) * size, Vector3.UnitY);
            case EmitterShape.Cone:
                float around = Next() * MathF.Tau, outward = MathF.Sqrt(Next()), lean = source.Angle * Euler.ToRadians * outward;
                var side = new Vector3(MathF.Cos(around), 0, MathF.Sin(around));
                return (side * outward * size.X, side * MathF.Sin(lean) + Vector3.UnitY * MathF.Cos(lean));
            default:
                var direction = Vector3.Normalize(new Vector3(Next() - .5f, Next() - .5f, Next() - .5f) + new Vector3(1e-5f));
                return (direction * size.X * Next(), direction);
        }
    }

    float Next() => random!.NextSingle();
}
