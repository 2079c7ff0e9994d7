using Art.Controls;
using Engine;
using Engine.Interface;
using Modules.General;

namespace Showcases.Online;

/// <summary>A page of titled sheets, one below the other, whose texts follow what the services and their servers do.</summary>
public sealed class StatusBoard : Component
{
    const float Width = 660, Padding = 26, TitleHeight = 56, Gap = 18, FirstTop = 130, TextSize = 23, RefreshSeconds = .2f;

    readonly List<LoopbackServer> servers = [];
    RectTransform stage = null!;
    float top = FirstTop;

    public static StatusBoard Make(string title)
    {
        var canvas = Canvas.Make(title);
        ShowcasePage.AddBackdrop(canvas);
        var stage = Kit.DesignFrame(canvas.Transform);
        Kit.Text(stage, title, TextStyles.Title, Width).Rect.At(Anchors.Top, 0, -FirstTop / 2);
        return canvas.SceneObject.AddComponent<StatusBoard>(board => board.stage = stage);
    }

    /// <summary>Adds a sheet with room for so many lines; of a longer list it shows the last.</summary>
    public void AddSheet(string title, int lines, Func<IEnumerable<string>> read)
    {
        float textHeight = lines * TextSize * TextStyles.Body.LineHeight;
        float height = TitleHeight + textHeight + Padding * 1.5f;
        var sheet = Kit.Panel(stage, Surfaces.Sheet, Width, height);
        sheet.Rect.At(Anchors.Top, 0, -top - height / 2);
        top += height + Gap;

        var heading = Kit.Text(sheet.Transform, title, TextStyles.Label, Width - 2 * Padding);
        heading.Align = Align.Left;
        heading.Rect.At(Anchors.Top, 0, -(Padding + TitleHeight) / 2);
        var text = Kit.Paragraph(sheet.Transform, "", Width - 2 * Padding, textHeight, TextSize);
        text.Align = Align.Left;
        text.VerticalAlign = 0;
        text.Rect.At(Anchors.Bottom, 0, Padding + textHeight / 2);
        Refresh();
        Scheduler.Instance.ScheduleMethod(text, Refresh, RefreshSeconds);

        void Refresh() => text.Text = string.Join('\n', read().DefaultIfEmpty("Nothing yet").TakeLast(lines));
    }

    /// <summary>Adds a sheet with a server's requests, and disposes the server together with the board.</summary>
    public void AddServer(string title, int lines, LoopbackServer server)
    {
        servers.Add(server);
        AddSheet(title, lines, () => server.Requests.Select(request => $"{request.ResponseCode}   {request.Method} {request.Path}"));
    }

    protected override void OnDestroyed() => servers.ForEach(server => server.Dispose());
}
