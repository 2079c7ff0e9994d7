namespace Engine.Sound.Synthesis;

/// <summary>Base class of the synthesizer's generators. Their level doesn't matter: each take is normalized afterwards.</summary>
abstract class Layer
{
    /// <summary>Whether the sound is sustained and needs an attack and a release; percussive ones decay by themselves.</summary>
    public virtual bool Held => false;

    public abstract float[] Make(Take take);

    static readonly Dictionary<string, Layer> byName = new()
    {
        ["string"] = new PluckedString(), ["tone"] = new Tone(), ["air"] = new Air(), ["bubble"] = new Bubble(),
        ["thud"] = new Thud(), ["creak"] = new Creak(), ["grains"] = new Grains(), ["voice"] = new Mouth(),
    };

    /// <summary>The generator of a name; any other name is taken as a material to strike.</summary>
    public static Layer Find(string name) => byName.GetValueOrDefault(name) ?? new Struck(name);
}
