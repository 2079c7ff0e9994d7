/*
 * Holds the Russian captions as compile-time constants, which callers such as DevContent put into
 * their models. Stored values are found by widget id and not by caption, so rewording one keeps
 * them. Code in another assembly must be rebuilt to pick up a new text.
 */
namespace UaMenu.Constants;

/// <summary>The fixed captions of the UA menu.</summary>
public static class Labels
{
    public const string Color = "Цвет";
    public const string Preset = "Пресет";
    public const string Target = "Целевой объект";
    public const string Parameter = "Параметр";
    public const string ColorScheme = "Цветовая схема";
    public const string LocalPosition = "Локальная позиция";
    public const string LocalRotation = "Локальный поворот";
    public const string LocalScale = "Локальный масштаб";
    public const string ReloadMessage = "Перезапустите приложение, чтобы изменения вступили в силу";
    public const string ResetAbTest = "Сбросить привязку";
    public const string Reset = "Сбросить";
    public const string AbTestGroup = "Группа AB тестов";
    public const string UseTestUrl = "Использовать тестовый URL";
    public const string TransparencySlider = "Прозрачность меню";
    public const string DataControl = "Управление данными";
    public const string SaveButton = "Сохранить";
    /// <summary>
    /// DevContent also quotes this in the message after saving, so button and message stay in step.
    /// </summary>
    public const string LoadButton = "Загрузить";
    public const string DontShowAgain = "Больше не показывать";
    public const string AlphaChannel = "Альфа канал";
}
