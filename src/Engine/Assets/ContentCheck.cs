namespace Engine;

/// <summary>The content validator: loads every asset and runs the checks of each <see cref="ContentModule"/>.</summary>
public static class ContentCheck
{
    static readonly PerWorld<ContentReport?> running = new(() => null);

    /// <summary>
    /// The report of the running check, or null. During a check, deserialization continues after an error to find them all.
    /// </summary>
    internal static ContentReport? Running => running.Value;

    /// <summary>Runs the check. Needs a world in which no asset has been loaded yet.</summary>
    public static ContentReport Run()
    {
        var report = new ContentReport();
        running.Value = report;
        Log.Written += Listen;
        foreach (string name in Assets.In("")) Check(name, report);
        foreach (var module in ContentModule.All) Try(module.GetType().Name, report, () => module.Check(report));
        Log.Written -= Listen;
        running.Value = null;
        return report;

        void Listen(LogLevel level, string message, EngineObject? about)
        {
            if (level != LogLevel.Info) report.Add(message);
        }
    }

    static void Check(string name, ContentReport report)
    {
        if (Assets.IsTemplate(name)) Try(name, report, () => new TemplateCheck(name, Assets.Load<SceneObject>(name)!, report).Run());
        // Two loaders may produce the same type, one as the other's fallback; but one loader can't take two files of one name.
        var makers = new HashSet<object>();
        foreach (var file in Assets.FilesOf(name))
        {
            Try(file.RelativeName, report, () =>
            {
                // Nothing would read a misnamed settings file. JSON that is plain data has a name in lower case.
                if (file.IsJson && char.IsUpper(file.Name[0]) && !Assets.KindsOf(file).Any())
                    report.Add(name, $"No settings class is named \"{file.Name}\". Name the file after its class, or give it a \"class\".");
                foreach (var (kind, maker) in Assets.KindsOf(file))
                {
                    if (!makers.Add(maker)) report.Add(name, $"\"{file.RelativeName}\" has the same name and kind.");
                    else Assets.Load(name, kind);
                }
            });
        }
    }

    static void Try(string location, ContentReport report, Action check)
    {
        try
        {
            check();
        }
        catch (ContentException error)
        {
            report.Add(error.Message);
        }
        catch (Exception error)
        {
            report.Add($"{location}: {error.Message}");
        }
    }
}
