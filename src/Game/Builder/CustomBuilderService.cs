using Modules.UiKit.Builder;

/// <summary>The game's builder service. Its world brings a camera controller of its own, so only free look is added.</summary>
public sealed class CustomBuilderService : BuilderService
{
    protected override BuilderController CreateBuilder()
    {
        var builder = InstantiateWorld();
        builder.AddComponent<BuilderFreeLookCameraController>();
        builder.SceneObject.SetActive(false);
        return builder;
    }
}
