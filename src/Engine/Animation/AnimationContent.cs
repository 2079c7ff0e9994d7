namespace Engine.Animation;

sealed class AnimationContent : ContentModule
{
    public override void Register()
    {
        Assets.AddLoader(ClipReader.Read, ".clips");
        Assets.AddLoader(ControllerReader.Read, ".animator");
    }
}
