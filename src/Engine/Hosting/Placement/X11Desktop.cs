using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Interface;

namespace Engine.Hosting;

/// <summary>What an X11 window manager says of its desktop, read through a connection of its own.</summary>
sealed unsafe partial class X11Desktop : IDisposable
{
    const int ClientMessage = 33, NotifyAndRedirect = 1 << 19 | 1 << 20, MaxWords = 4096;

    /// <summary>How long a window manager has to answer, in milliseconds.</summary>
    const int Patience = 250, PollInterval = 5;

    readonly nint display;
    readonly nuint root;
    readonly delegate* unmanaged[Cdecl]<nint, nint, int> usualErrorHandler;

    X11Desktop(nint display)
    {
        this.display = display;
        root = XDefaultRootWindow(display);
        // A panel may close while it is being asked, and the library's own handler would end the process.
        usualErrorHandler = XSetErrorHandler(&IgnoreError);
    }

    /// <summary>Null without X11.</summary>
    public static X11Desktop? TryOpen()
    {
        try
        {
            return XOpenDisplay(null) is not 0 and var display ? new(display) : null;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    public Vector2 Mouse
    {
        get
        {
            _ = XQueryPointer(display, root, out _, out _, out int x, out int y, out _, out _, out _);
            return new(x, y);
        }
    }

    /// <summary>The part of a monitor that panels leave to windows.</summary>
    public Rect WorkAreaOf(Rect monitor)
    {
        var desktop = new Vector2(XDisplayWidth(display, 0), XDisplayHeight(display, 0));
        var area = monitor;
        foreach (nint window in Read(root, "_NET_CLIENT_LIST"))
        {
            nint[] strut = Read((nuint)window, "_NET_WM_STRUT_PARTIAL");
            if (strut.Length < 12) continue;
            foreach (var side in Enum.GetValues<Panel.Edge>())
            {
                int bounds = 4 + 2 * (int)side;
                area = new Panel(side, strut[(int)side], strut[bounds], strut[bounds + 1]).CutFrom(area, desktop);
            }
        }
        return WindowPlacement.Confirm(area, ReportedWorkArea);
    }

    /// <summary>The title bar and borders that a window will get: left, right, top and bottom; null if nobody says.</summary>
    public Vector4? RequestBorders()
    {
        nuint request = XInternAtom(display, "_NET_REQUEST_FRAME_EXTENTS", onlyIfExists: 0);
        if (!Read(root, "_NET_SUPPORTED").Contains((nint)request)) return null;
        nuint window = XCreateSimpleWindow(display, root, 0, 0, 1, 1, 0, 0, 0);
        var message = new ClientMessageEvent { Type = ClientMessage, Window = window, MessageType = request, Format = 32 };
        _ = XSendEvent(display, root, 0, NotifyAndRedirect, &message);
        nint[] borders = [];
        for (int waited = 0; borders.Length < 4 && waited < Patience; waited += PollInterval)
        {
            Thread.Sleep(PollInterval);
            borders = Read(window, "_NET_FRAME_EXTENTS");
        }
        _ = XDestroyWindow(display, window);
        return borders is [var left, var right, var top, var bottom] ? new(left, right, top, bottom) : null;
    }

    public void Dispose()
    {
        _ = XCloseDisplay(display);
        XSetErrorHandler(usualErrorHandler);
    }

    /// <summary>One rectangle for all monitors together, so it is exact only where there is one.</summary>
    Rect? ReportedWorkArea
    {
        get
        {
            int first = Read(root, "_NET_CURRENT_DESKTOP") is [var current] ? 4 * (int)current : 0;
            return Read(root, "_NET_WORKAREA").AsSpan() is var all && all.Length >= first + 4
                ? new Rect(all[first], all[first + 1], all[first + 2], all[first + 3]) : null;
        }
    }

    /// <summary>A window's property of 32-bit values, which Xlib returns as machine words; empty if it has none.</summary>
    nint[] Read(nuint window, string property)
    {
        nuint name = XInternAtom(display, property, onlyIfExists: 1);
        if (name == 0) return [];
        _ = XGetWindowProperty(display, window, name, 0, MaxWords, 0, 0, out _, out int format, out nuint count, out _, out nint* values);
        if (values == null) return [];
        nint[] read = format == 32 ? new ReadOnlySpan<nint>(values, (int)count).ToArray() : [];
        _ = XFree(values);
        return read;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int IgnoreError(nint display, nint error) => 0;

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(byte* name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged[Cdecl]<nint, nint, int> XSetErrorHandler(
        delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XDisplayWidth(nint display, int screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XDisplayHeight(nint display, int screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(nint display, nuint window, out nuint root, out nuint child, out int rootX, out int rootY,
        out int x, out int y, out uint buttons);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetWindowProperty(nint display, nuint window, nuint property, nint offset, nint length, int delete,
        nuint type, out nuint actualType, out int format, out nuint count, out nuint left, out nint* values);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(void* memory);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XCreateSimpleWindow(nint display, nuint parent, int x, int y, uint width, uint height, uint border,
        nuint borderColor, nuint background);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyWindow(nint display, nuint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nuint window, int propagate, nint mask, ClientMessageEvent* message);

    /// <summary>As large as the XEvent union, of which it is a part.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct ClientMessageEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSynthetic;
        public nint Display;
        public nuint Window, MessageType;
        public int Format;
    }
}
