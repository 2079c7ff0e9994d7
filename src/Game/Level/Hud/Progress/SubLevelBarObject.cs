using Art.Controls;
using Engine;
using Engine.Interface;

namespace Gameplay;

/// <summary>The mark of one sub-level, which is passed, next or still to come, and the link that leads to it.</summary>
public sealed class SubLevelBarObject : Component
{
    [Authored] public BlockFace barImage = null!;
    [Authored] public Tone fillColor = Tone.Go, emptyColor = Tone.Stone, nextColor = Tone.Water;
    [Authored] public UIBouncer bounceAnimation = null!;
    [Authored] public Label numberText = null!;
    [Authored] public LevelLink link = null!;

    string label = "";

    /// <summary>Sets the mark's number. A level's only mark shows a flag instead.</summary>
    public void Init(int number, bool isOnly)
    {
        label = isOnly ? "{flag}" : number.ToString();
        link.SceneObject.SetActive(number > 1);
    }

    public void Empty(bool isNext = false)
    {
        Show(isNext ? nextColor : emptyColor, label);
        link.IsBuilt = isNext;
    }

    public void Fill(bool withAnimation)
    {
        Show(fillColor, "{check}");
        link.IsBuilt = true;
        if (withAnimation) bounceAnimation.Play();
    }

    void Show(Tone tone, string text)
    {
        barImage.Tone = tone;
        numberText.Text = text;
    }
}
