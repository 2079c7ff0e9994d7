namespace Engine.Animation;

sealed class AnimationContent : ContentModule
{
    public override void Register()
    {
        Assets.AddLoader(ClipReader.Read, ".clips");
        Assets.AddLoader(ControllerReader.Read, ".animator");
        // Clips without an animator of their own: each is a state with a trigger of its name.
        Assets.AddLoader(file => ControllerReader.Read("each", file.RelativeName, file.Name, ClipReader.Read(file)), ".clips");
    }
}
