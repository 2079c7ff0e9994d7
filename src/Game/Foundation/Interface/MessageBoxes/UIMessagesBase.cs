using Engine;

/// <summary>The stack of message boxes. Of each kind, popup or full screen, only the newest is visible.</summary>
public class UIMessagesBase
{
    /// <summary>Newest first.</summary>
    readonly List<UIMessageBox> mboxes_stack = [];

    SceneObject? root;

    /// <summary>The parent of all boxes; created on first use, and kept across scenes.</summary>
    public Transform Root
    {
        get
        {
            if (root == null)
            {
                root = new SceneObject(GetType().Name);
                root.KeepAcrossScenes();
            }
            return root.Transform;
        }
    }

    /// <summary>Instantiates the template of exactly this class; null, with an error in the log, if there is none.</summary>
    public T? CreateMessageBox<T>() where T : UIMessageBox
    {
        foreach (var link in Env.Instance.UI.Config.MessageBoxes)
            if ((link.GetAsset() as SceneObject)?.GetComponent<UIMessageBox>() is T template && template.GetType() == typeof(T))
                return EngineObject.Instantiate(template, Root);
        Log.Error($"There is no template for the message box {typeof(T).Name}.");
        return null;
    }

    public void DestroyRoot()
    {
        EngineObject.Destroy(root);
        root = null;
    }

    public void AddMessageBoxToStack(UIMessageBox newMBox)
    {
        foreach (var box in mboxes_stack) if (box.IsPopup == newMBox.IsPopup) box.Visible = false;
        mboxes_stack.Insert(0, newMBox);
        newMBox.Visible = true;
        newMBox.AddOnCloseDelegate(() => OnMessageBoxClose(newMBox));
    }

    public void OnMessageBoxClose(UIMessageBox closedMBox)
    {
        if (!mboxes_stack.Remove(closedMBox)) return;
        if (mboxes_stack.Find(box => box.IsPopup == closedMBox.IsPopup) is { } below) below.Visible = true;
        if (mboxes_stack.Count == 0) DestroyRoot();
    }

    public void CloseAll()
    {
        foreach (var box in mboxes_stack) box.ForcedCloseWithoutCallbacks();
        mboxes_stack.Clear();
        DestroyRoot();
    }

    public UIMessageBoxPiggyBankScreen? ShowUIMessageBoxPiggyBankScreen(
        Func<int> getCoinsInPiggyBankFunction, Func<int> getCoinsFunction, Action? onAddCoins) =>
        Show<UIMessageBoxPiggyBankScreen>(box => box.Init(getCoinsInPiggyBankFunction, getCoinsFunction, onAddCoins));

    public UIMessageBoxRewardForReturnScreen? ShowUIMessageBoxRewardForReturnScreen(Action? onClose) =>
        Show<UIMessageBoxRewardForReturnScreen>(box => box.Init(onClose));

    public UIMessageBoxSkipSublevelScreen? ShowUIMessageBoxSkipSublevelScreen(
        int level, int sublevel, Action? onContinue, Action? onSkip) =>
        Show<UIMessageBoxSkipSublevelScreen>(box => box.Init(level, sublevel, onContinue, onSkip));

    /// <summary>Creates a box, initializes it and puts it on the stack. Null if it has no template.</summary>
    protected T? Show<T>(Action<T> initialize) where T : UIMessageBox
    {
        if (CreateMessageBox<T>() is not { } box) return null;
        initialize(box);
        AddMessageBoxToStack(box);
        return box;
    }
}
