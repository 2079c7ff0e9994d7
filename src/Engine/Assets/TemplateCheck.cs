using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>A component that validates its authored values, such as the name of an icon, during the content check.</summary>
public interface ICheckedInTemplate
{
    /// <summary>Calls <paramref name="report"/> with the member's name and a sentence for each value that can't work.</summary>
    void Check(Action<string, string> report);
}

/// <summary>Validator for the mistakes in a template that compile and would only show in an instance of it.</summary>
sealed class TemplateCheck(string asset, SceneObject root, ContentReport report)
{
    readonly NullabilityInfoContext nullability = new();

    public void Run()
    {
        foreach (var component in root.GetComponentsInChildren<Component>(includeInactive: true))
        {
            if (component is Transform) continue;
            foreach (var field in Cloner.FieldsOf(component.GetType()))
                if (field.DeclaringType != typeof(Component) && FindMistake(field, component) is { } mistake)
                    Report(component, Cloner.PropertyOf(field)?.Name ?? field.Name, mistake);
            (component as ICheckedInTemplate)?.Check((member, problem) => Report(component, member, problem));
        }
    }

    string? FindMistake(FieldInfo field, Component component)
    {
        if (field.FieldType.IsValueType || field.FieldType.IsPointer) return null;
        object? value = field.GetValue(component);
        if (Cloner.IsAuthored(field))
            return value == null && IsRequired(field) ? "It is null. Set it in the template, or make it nullable." : null;
        if (value is Delegate && field.DeclaringType!.GetEvent(field.Name, TypeRegistry.OwnMembers) != null)
            return "Copies don't get the template's event handlers. Subscribe in OnCreated.";
        return PointsIntoTemplate(value)
            ? "It refers to an object of the template, but copies get null. Mark it [Authored]."
            : null;
    }

    bool IsRequired(FieldInfo field) =>
        (Cloner.PropertyOf(field) is { } property ? nullability.Create(property) : nullability.Create(field)).ReadState
        == NullabilityState.NotNull;

    bool PointsIntoTemplate(object? value) => value switch
    {
        SceneObject sceneObject => sceneObject.Transform.Root == root.Transform,
        Component component => component.Transform.Root == root.Transform,
        IList list => list.OfType<EngineObject>().Any(PointsIntoTemplate),
        _ => false,
    };

    void Report(Component component, string member, string problem) =>
        report.Add($"{asset}: {component.SceneObject.Path}: {component.GetType().Name}.{member}: {problem}");
}
