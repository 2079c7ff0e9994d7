using Art;
using Art.Controls;
using Art.Events;
using Engine;
using Engine.Animation;
using Engine.Interface;
using Modules.UiKit.FlowKit.Tessel;

namespace Showcases;

/// <summary>The pack's tools in a list with stiff edges. A tapped icon turns grey, shakes, and flies into the bar.</summary>
public sealed class PackToolsShowcase : Showcase
{
    const float RowHeight = 220, CardWidth = 400, CardHeight = 190, IconSize = 140, ListTop = 110;
    const int Rows = 9, Amount = 150;

    static readonly string[] icons = [CurrencyBarLayout.Coins, CurrencyBarLayout.Gems, CurrencyBarLayout.Hammers];
    static readonly string[] currencies = [CurrencyKeys.Soft, CurrencyKeys.Hard, CurrencyKeys.Hammers];
    static readonly ShakeData shake = new() { duration = .4f, strength = 10, vibrato = 24, randomness = 90 };

    public override void Build()
    {
        var host = new PackHost();
        var canvas = Canvas.Make("Tools");
        ShowcasePage.AddBackdrop(canvas);
        var list = Kit.Filling(canvas.Transform, "List").Fill(0, ListTop, 0, 0);
        list.AddHitArea();
        list.AddComponent<RectMask>();
        var content = Kit.Group(list, "Content").StretchAlong(Anchors.Top, Rows * RowHeight);
        list.AddComponent<RubberScrollRect>(scroll =>
        {
            scroll.content = content;
            scroll.horizontal = false;
        });
        var hud = new CurrencyBarLayout(canvas.Transform, icons).AddHud(currencies);

        var buttons = Enumerable.Range(0, Rows).Select(AddRow).ToArray();
        var cover = AddCover(canvas.Transform);
        cover.FadeIn(() => cover.FadeOut(buttons[1].Click));

        Button AddRow(int row)
        {
            string icon = icons[row % icons.Length], currency = currencies[row % icons.Length];
            var card = Kit.Panel(content, Surfaces.Sheet, CardWidth, CardHeight).Rect.At(Anchors.Top, 0, -(row + .5f) * RowHeight);
            var image = EventSprites.Slot(card, IconSize, icon);
            var shaker = image.AddComponent<Shaker>();
            var blend = BlendImage.AddTo(image);
            blend.CreateTextureComponent(new() { duration = .5f, endValue = 1 }, null, EventSprites.Spent(icon)?.Texture);

            var button = card.AddComponent<Button>();
            button.Clicked += () =>
            {
                button.Interactable = false;
                shaker.Shake(shake);
                blend.TextureBlender!.BlendToSecond();
                hud.PlayCurrencyTrailFx(currency, image.Transform.Position, () => host.Add(currency, Amount));
            };
            return button;
        }
    }

    static AnimatorTransitionView AddCover(Transform parent)
    {
        var cover = Kit.Filling(parent, "Cover");
        Kit.Filling(cover, "Veil").AddComponent<Image>(static veil =>
        {
            veil.Color = Palette.Night;
            veil.IsHitTestable = false;
        });
        var animator = cover.AddComponent<Animator>(
            static created => created.Controller = Assets.Load<AnimatorController>("Showcases/Cover"));
        return cover.AddComponent<AnimatorTransitionView>(view => view.animator = animator);
    }
}
