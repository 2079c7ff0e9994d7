namespace Engine.Sound.Synthesis;

/// <summary>A way of making sound. Its loudness does not matter: each take is brought to the same peak afterwards.</summary>
abstract class Layer
{
    /// <summary>Held sounds get a soft start and end; struck ones die by themselves.</summary>
    public virtual bool Held => false;

    public abstract float[] Make(Take take);

    static readonly Dictionary<string, Layer> byName = new()
    {
        ["string"] = new PluckedString(), ["tone"] = new Tone(), ["air"] = new Air(), ["bubble"] = new Bubble(),
        ["thud"] = new Thud(), ["creak"] = new Creak(), ["grains"] = new Grains(), ["voice"] = new Mouth(),
    };

    /// <summary>Any other word is a material to strike.</summary>
    public static Layer Find(string name) => byName.GetValueOrDefault(name) ?? new Struck(name);
}
