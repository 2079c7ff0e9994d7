using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Methods in front of those that the window library's view has for mouse buttons, and which are still called.</summary>
sealed unsafe partial class CocoaButtonEvents : ButtonEvents
{
    const string Runtime = "/usr/lib/libobjc.dylib";

    static readonly List<Handler> handlers = [];

    CocoaButtonEvents(nint view)
    {
        Precede(view, "mouseDown:", isDown: true, isSecondary: false);
        Precede(view, "mouseUp:", isDown: false, isSecondary: false);
        Precede(view, "rightMouseDown:", isDown: true, isSecondary: true);
        Precede(view, "rightMouseUp:", isDown: false, isSecondary: true);
    }

    public static new CocoaButtonEvents? TryOpen() => objc_getClass("GLFWContentView") is not 0 and var view ? new(view) : null;

    static void Precede(nint view, string name, bool isDown, bool isSecondary)
    {
        nint selector = sel_registerName(name);
        nint next = method_setImplementation(class_getInstanceMethod(view, selector), (nint)(delegate* unmanaged<nint, nint, nint, void>)&Receive);
        handlers.Add(new(selector, next, isDown, isSecondary));
    }

    [UnmanagedCallersOnly]
    static void Receive(nint view, nint selector, nint mouseEvent)
    {
        var handler = handlers.Find(one => one.Selector == selector);
        // The library has just been told of the move that led here.
        Add(Raylib.GetMousePosition(), handler.IsDown, handler.IsSecondary);
        ((delegate* unmanaged<nint, nint, nint, void>)handler.Next)(view, selector, mouseEvent);
    }

    [LibraryImport(Runtime, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint objc_getClass(string name);

    [LibraryImport(Runtime, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint sel_registerName(string name);

    [LibraryImport(Runtime)]
    private static partial nint class_getInstanceMethod(nint type, nint selector);

    [LibraryImport(Runtime)]
    private static partial nint method_setImplementation(nint method, nint implementation);

    /// <param name="Next">The library's own method.</param>
    readonly record struct Handler(nint Selector, nint Next, bool IsDown, bool IsSecondary);
}
