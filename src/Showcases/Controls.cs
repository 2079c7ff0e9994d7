/*
 * Lays out a light blue sheet with two samples: a centred label with an edge and a drop that mixes
 * Latin, Chinese and Cyrillic letters with a {coin} marker, and a star image filled radially to
 * 0.7.
 */
using Engine;
using Engine.Interface;

namespace Showcases;

public sealed class Controls : Showcase
{
    public override void Build()
    {
        var canvas = Canvas.Make("Sheet");
        canvas.AddComponent<Image>(back => back.Color = Color.Hex(0x7FC4E8));
        var at = RectTransform.Make("Text", canvas.Transform).At(new(.5f), 0, 0, 600, 200);
        at.AddComponent<Label>(l => { l.Text = "Build {coin} 250 关卡 卡 Мост готов"; l.Style = new TextStyle(60, Color.White) { EdgeWidth = 5, Drop = 4, Edge = Color.Hex(0x2B2430) }; });
        at = RectTransform.Make("Icon", canvas.Transform).At(new(.5f, 1), 0, -200, 200, 200);
        at.AddComponent<Image>(l => { l.Icon = "star"; l.FillKind = FillKind.Radial; l.Fill = .7f; });
    }
}
