using Engine;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>The announcement of a season; its button changes between the two prizes.</summary>
public sealed class SeasonPreviewShowcase : Showcase
{
    public override void Build()
    {
        var preview = new SeasonPreviewLayout(EventMock.NewScreen());
        preview.Header.Text = "NEW SEASON!";
        preview.Gems.SetActive(false);
        preview.Next.Clicked += () =>
        {
            preview.Gems.SetActive(preview.Pet.ActiveSelf);
            preview.Pet.SetActive(!preview.Pet.ActiveSelf);
        };
    }
}
