/*
 * Maps the type of a widget model to the prefab of the view that displays it. The constructor
 * fills the table with the built-in widgets when the instance is created, and RegisterWidget can
 * add or replace entries afterwards. Lookups use the exact type argument, so a model type derived
 * from a registered one needs an entry of its own.
 */
using Engine;

namespace UaMenu.V2;

/// <summary>The registry of view templates by model type.</summary>
public sealed class WidgetsConfigStorage
{
    static readonly PerWorld<WidgetsConfigStorage> instance = new(() => new());

    /// <summary>
    /// A null value means that the type is registered but its prefab did not load; GetPrefab
    /// returns that null, and throws only for a type with no entry.
    /// </summary>
    readonly Dictionary<Type, WidgetView?> templates = [];

    WidgetsConfigStorage()
    {
        RegisterWidget<AbTestModel>(LoadPrefab("AbTestWidget"));
        RegisterWidget<ButtonModel>(LoadPrefab("ButtonWidget"));
        RegisterWidget<CameraUtilitiesModel>(LoadPrefab("CameraUtilsWidget"));
        // Shares its prefab with the model above, as the two color models and the three input
        // models do; a change to such a prefab affects each model that names it.
        RegisterWidget<SceneCamerasModel>(LoadPrefab("CameraUtilsWidget"));
        RegisterWidget<ColorSchemeModel>(LoadPrefab("ColorSchemeWidget"));
        RegisterWidget<ColorModel>(LoadPrefab("ColorWidget"));
        RegisterWidget<OptionalColorModel>(LoadPrefab("ColorWidget"));
        RegisterWidget<DropdownModel>(LoadPrefab("DropdownWidget"));
        RegisterWidget<DoubleButtonModel>(LoadPrefab("DoubleButtonWidget"));
        RegisterWidget<FloatInputModel>(LoadPrefab("InputWidget"));
        RegisterWidget<InputModel>(LoadPrefab("InputWidget"));
        RegisterWidget<IntInputModel>(LoadPrefab("InputWidget"));
        RegisterWidget<RadioModel>(LoadPrefab("RadioWidget"));
        RegisterWidget<SeparatorModel>(LoadPrefab("SeparatorWidget"));
        RegisterWidget<SliderModel>(LoadPrefab("SliderWidget"));
        RegisterWidget<SwitchModel>(LoadPrefab("SwitchWidget"));
        RegisterWidget<TransformModel>(LoadPrefab("TransformWidget"));
        RegisterWidget<TumblerModel>(LoadPrefab("TumblerWidget"));
        RegisterWidget<Vector2Model>(LoadPrefab("Vector2Widget"));
        RegisterWidget<Vector3Model>(LoadPrefab("Vector3Widget"));
        RegisterWidget<WidgetGroupModel>(LoadPrefab("WidgetGroup"));
        RegisterWidget<BuildInfoModel>(LoadPrefab("BuildInfoWidget"));
    }

    public static WidgetsConfigStorage Instance => instance.Value;

    /// <summary>Sets the view template of a model type, replacing an earlier one.</summary>
    public void RegisterWidget<T>(WidgetView? template) where T : WidgetModel => templates[typeof(T)] = template;

    /// <summary>The view template of a model type; null if the registered one is missing.</summary>
    /// <exception cref="KeyNotFoundException">The type was never registered.</exception>
    public WidgetView? GetPrefab<T>() where T : WidgetModel => templates.TryGetValue(typeof(T), out var template)
        ? template : throw new KeyNotFoundException($"No view template is registered for {typeof(T).Name}.");

    /// <summary>
    /// A null result is stored like any other, so a missing prefab does not stop the remaining
    /// registrations.
    /// </summary>
    static WidgetView? LoadPrefab(string path) => Assets.Load<WidgetView>(path);
}
