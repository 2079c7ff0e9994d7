/*
 * Steps through a list of items with two arrow buttons, shows the current one and reports each
 * step.
 */
using Engine;
using Engine.Interface;

namespace DevMenu;

public sealed class UISwitchWidget : Component
{
    [Authored] public Button leftButton = null!, rightButton = null!;
    [Authored] public Label label = null!, selectedText = null!;

    int current;

    public void Init(string label, string[] items, int currentIndex, Action<string>? onValueChange, Action<int>? onIndexChange,
        Action<int, string>? onChange)
    {
        this.label.Text = label;
        current = currentIndex;
        // Throws if the list is empty or the index is outside it.
        selectedText.Text = items[current];
        leftButton.Clicked += () => Step(-1);
        rightButton.Clicked += () => Step(1);

        void Step(int direction)
        {
            // Adding the length keeps the sum from going negative: with 3 items, left from 0 gives
            // (0 - 1 + 3) % 3 = 2.
            current = (current + direction + items.Length) % items.Length;
            selectedText.Text = items[current];
            onChange?.Invoke(current, items[current]);
            onValueChange?.Invoke(items[current]);
            onIndexChange?.Invoke(current);
        }
    }
}
