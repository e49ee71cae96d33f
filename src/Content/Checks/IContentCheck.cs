namespace Content.Checks;

/// <summary>Looks for one kind of mistake. All of them run, each on the whole content.</summary>
public interface IContentCheck
{
    void Run(BakedContent content, Report report);

    /// <summary>Runs every check there is.</summary>
    static void RunAll(BakedContent content, Report report)
    {
        foreach (var type in typeof(IContentCheck).Assembly.GetTypes().Where(static t => t.IsClass && t.IsAssignableTo(typeof(IContentCheck))))
            ((IContentCheck)Activator.CreateInstance(type)!).Run(content, report);
    }
}
