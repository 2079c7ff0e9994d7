using Art.Controls;
using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The mark of one sub-level: a station that is built, next or still to come, and the plank that leads to it.</summary>
public sealed class SubLevelBarObject : Component
{
    [Authored] public BlockFace barImage = null!;
    [Authored] public Tone fillColor = Tone.Go, emptyColor = Tone.Stone, nextColor = Tone.Gold;
    [Authored] public UIBouncer bounceAnimation = null!;
    [Authored] public Label numberText = null!;
    [Authored] public LevelLink link = null!;

    int number;

    public void Init(int number)
    {
        this.number = number;
        link.SceneObject.SetActive(number > 1);
    }

    public void Empty(bool isNext)
    {
        Show(isNext ? nextColor : emptyColor, number.ToString());
        link.IsBuilt = isNext;
    }

    public void Fill(bool withAnimation)
    {
        Show(fillColor, "{check}");
        link.IsBuilt = true;
        if (withAnimation) bounceAnimation.Play();
    }

    void Show(Tone tone, string text) => (barImage.Tone, numberText.Text) = (tone, text);
}
