using Engine;
using Engine.Interface;
using Engine.Rendering;

/// <summary>An amount of money that stands at a thing in the world.</summary>
public sealed class UIMoneyValueObject : Component
{
    [Authored] public Label textObject = null!;
    [Authored] public string textBeforeValue = "";
    [Authored] public Vector3 offsetIn3D;
    [Authored] public Vector2 offsetIn2D;

    int moneyValue;

    public int MoneyValue
    {
        get => moneyValue;
        set
        {
            moneyValue = value;
            textObject.Text = $"{textBeforeValue}{value}";
        }
    }

    public void MoveToTransform(Vector3 position, RectTransform parentTransform, Camera uiCamera, Camera gameplayCamera)
    {
        var onScreen = gameplayCamera.WorldToScreen(position + offsetIn3D);
        float depth = parentTransform.Position.Z - uiCamera.Transform.Position.Z;
        var place = parentTransform.ToLocal(uiCamera.ScreenToWorld(onScreen with { Z = depth }));
        Transform.LocalPosition = new(place.X + offsetIn2D.X, place.Y + offsetIn2D.Y, 0);
    }
}
