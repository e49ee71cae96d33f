namespace Content.Checks;

/// <summary>Looks for one kind of mistake. All of them run, each on the whole content.</summary>
public interface IContentCheck
{
    void Run(BakedContent content, Report report);

    /// <summary>Runs every check there is.</summary>
    static Report RunAll()
    {
        var report = new Report();
        var content = new BakedContent(report);
        foreach (var type in typeof(IContentCheck).Assembly.GetTypes().Where(static t => t.IsClass && t.IsAssignableTo(typeof(IContentCheck))))
            ((IContentCheck)Activator.CreateInstance(type)!).Run(content, report);
        return report;
    }
}
