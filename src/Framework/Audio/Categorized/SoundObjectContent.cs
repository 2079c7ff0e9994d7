/*
 * Binds a builder to each of three asset paths, then loads templates from those same paths into a
 * manager, so registration has to come before assignment.
 */
using Engine;
using Engine.Sound;
using Modules.General.HelperClasses;

/// <summary>The usual, pooled templates of the older sound system's objects.</summary>
public sealed class SoundObjectContent : ContentModule
{
    public const string Simple = "SoundObjects/Simple";
    public const string Streaming = "SoundObjects/Streaming";
    public const string Native = "SoundObjects/Native";

    /// <summary>Gives a manager all three.</summary>
    public static void AssignTo(SoundsManager manager)
    {
        manager.SimpleSoundTemplate = Assets.Load<SoundObject>(Simple);
        manager.StreamingSoundTemplate = Assets.Load<SoundObject>(Streaming);
        manager.NativeSoundTemplate = Assets.Load<SoundObject>(Native);
    }

    public override void Register()
    {
        Assets.Register(Simple, Build<SingleSoundObject>);
        Assets.Register(Streaming, Build<StreamingSoundObject>);
        Assets.Register(Native, Build<NativeSoundObject>);
    }

    static void Build<T>(SceneObject root) where T : SoundObject, new()
    {
        root.AddComponent<PoolableObject>();
        // The type test also matches StreamingSoundObject, which derives from SingleSoundObject
        // and sets Source.Clip once its clip is loaded; a T outside that hierarchy is built
        // without a SoundSource.
        if (root.AddComponent<T>() is SingleSoundObject) root.AddComponent<SoundSource>();
    }
}
