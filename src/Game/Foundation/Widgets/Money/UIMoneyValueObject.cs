using Engine;
using Engine.Interface;
using Engine.Rendering;

/// <summary>A money label that is placed over a world position.</summary>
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
        var local = parentTransform.ToLocal(uiCamera.ScreenToWorld(onScreen with { Z = depth }));
        Transform.LocalPosition = new(local.X + offsetIn2D.X, local.Y + offsetIn2D.Y, 0);
    }
}
