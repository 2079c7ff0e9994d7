using Engine;
using Engine.Interface;

namespace UaMenu.V2;

/// <summary>Base of the views whose editor folds out below their first row.</summary>
public abstract class ExpandableView : WidgetView
{
    /// <summary>The view's height with the editor hidden and shown, in canvas units.</summary>
    [Authored] public float initialHeight, expandedHeight;
    [Authored] public Button expandButton = null!;

    protected abstract SceneObject Editor { get; }

    /// <summary>Shows or hides the editor.</summary>
    public void SetEditorState(bool state)
    {
        Editor.SetActive(state);
        GetComponent<LayoutElement>()!.MinHeight = state ? expandedHeight : initialHeight;
    }
}
