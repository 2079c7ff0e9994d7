using System.Text;

namespace Engine;

/// <summary>A file's raw content, as bytes or as a UTF-8 string.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    string? text;

    public string Text => text ??= new StreamReader(new MemoryStream(bytes), Encoding.UTF8).ReadToEnd();
}
