namespace Content.Checks;

/// <summary>Everything that was baked, loaded as the game loads it. Nothing wakes.</summary>
public sealed class BakedContent(Report report)
{
    /// <summary>Reads all files that were made.</summary>
    public BakedContent Load()
    {
        Application.IsPlaying = false;
        string root = Paths.Data + "/Resources";
        if (!Directory.Exists(root)) return this;
        foreach (string file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string path = Path.GetRelativePath(root, file).Replace('\\', '/');
            Files.Add(path);
            Watched(path, () => Load(Path.ChangeExtension(path, null), Path.GetExtension(path)));
        }
        return this;
    }

    /// <summary>Load paths with extensions.</summary>
    public SortedSet<string> Files { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Top objects of templates and scenes, with the file that they come from.</summary>
    public List<(string File, GameObject Top)> Trees { get; } = [];

    public List<(string File, DataAsset Asset)> Data { get; } = [];

    /// <summary>All components of one kind, with their files.</summary>
    public IEnumerable<(string File, T Component)> All<T>() where T : class =>
        Trees.SelectMany(static tree => tree.Top.AllInChildren<T>(inactive: true).Select(c => (tree.File, c)));

    private void Load(string path, string extension)
    {
        switch (extension)
        {
            case AssetFiles.Tree:
                if (Resources.Load<GameObject>(path) is { } top) Trees.Add((path, top));
                break;
            case AssetFiles.Scene:
                var scene = ObjectFile.Open(AssetTable.Read(path + extension)!);
                scene.Build();
                Trees.AddRange(scene.Roots.Select(root => (path, root)));
                break;
            case AssetFiles.Data:
                if (Resources.Load<DataAsset>(path) is { } asset) Data.Add((path, asset));
                break;
            default:
                Resources.Load(path, typeof(EngineObject));
                break;
        }
    }

    // What the loaders complain about belongs to the file that they read.
    private void Watched(string path, Action load)
    {
        void Note(string text, string stack, LogKind kind)
        {
            if (kind != LogKind.Message) report.Error(path, text);
        }
        EngineLog.Received += Note;
        try
        {
            load();
        }
        catch (InvalidDataException e)
        {
            report.Error(path, e.Message);
        }
        finally
        {
            EngineLog.Received -= Note;
        }
    }
}
