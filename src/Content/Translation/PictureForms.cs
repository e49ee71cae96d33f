namespace Content.Translation;

/// <summary>Tells the game which pictures have words in them, and so a form for each language.</summary>
internal static class PictureForms
{
    [File("UlmyDevelopment/LocalizedObjectList.txt")]
    private static string List()
    {
        string forms = Path.Combine(Paths.Data, "Resources", "UlmyDevelopment", "Loc", GameUtility.Lang_de, "Images");
        return string.Concat(Directory.EnumerateFiles(forms, "*.png", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(forms, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal).Select(static path => AssetList.ResourcesPrefix + path + "\n"));
    }
}
