/*
 * Shows or hides one look of the claim button; hiding also empties its bar and amount, so no old
 * values appear when it is shown again.
 */
using Engine;
using Engine.Interface;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>One look of the button that collects income.</summary>
[Authored]
public class RewardButtonInfo
{
    public Label rewardAmountText = null!;
    public SceneObject rootObject = null!;
    public Image progressBarImage = null!;

    public virtual void Enable() => rootObject.SetActive(true);

    public virtual void Disable()
    {
        rootObject.SetActive(false);
        progressBarImage.Fill = 0;
        rewardAmountText.Text = "";
    }
}
