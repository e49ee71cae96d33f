/*
 * Maps load paths to the paths of their forms in the player's language. LocalizedForm turns the
 * lines of a text list into a dictionary from plain path to form, which FormsIn has read on first
 * need and again when the language changes. English has no forms here, so a lookup gives the path
 * back. Load and LoadAsync go through ExistingForm, which keeps the plain path while bundles are
 * in use and the form isn't on the device.
 */
namespace VIDA;

// Assets that look or sound different in another language.
public partial class AssetManager
{
    private const string LocalizedObjects = "UlmyDevelopment/LocalizedObjectList";
    private const string LocalizedFolder = "UlmyDevelopment/Loc/";

    private static Dictionary<string, string>? locDict;
    private static string? locLang;

    public static string ConvertEmbededSceneName(string name, bool force) => force ? name + "_Embeded" : name;

    /// <summary>The path of the form for the player's language; the path itself when there is none.</summary>
    public static string GetLocalizedObjectName(string path)
    {
        string language = GameUtility.Config_Language!;
        return FormsIn(language)?.GetValueOrDefault(path) ?? path;
    }

    /// <summary>
    /// Builds the name without checking that such a file exists, and English gets a folder, too.
    /// The folder argument brings its own slashes: "x.png" with "/Images/" in french gives
    /// "UlmyDevelopment/Loc/french/Images/x.png".
    /// </summary>
    public static string GetLocalizedFilename(string name, string folder) => name.Contains(AssetList.AssetsPrefix, StringComparison.Ordinal)
        ? name.Replace(AssetList.AssetsPrefix, AssetList.AssetsPrefix + LocalizedFolder + GameUtility.Config_Language + folder, StringComparison.Ordinal)
        : LocalizedFolder + GameUtility.Config_Language + folder + name;

    /// <summary>All assets that have a form for players of a language, and its path.</summary>
    internal static IReadOnlyDictionary<string, string>? FormsIn(string language)
    {
        if (language == GameUtility.Lang_en) return null;
        if (locDict is null || locLang != language) ReadLocalizedObjects(language);
        return locDict;
    }

    /// <summary>Reads anew which assets have other forms, after the texts were downloaded.</summary>
    internal static void ReadLocalizedObjects(string language)
    {
        locLang = language;
        if (LoadTextData(LocalizedObjects) is not { } lines) return;
        locDict = [];
        foreach (string line in lines.Split(["\r\n", "\n"], StringSplitOptions.RemoveEmptyEntries))
            if (LocalizedForm(line, language) is var (path, form)) locDict[path] = form;
    }

    private static string ExistingForm(string path)
    {
        string form = GetLocalizedObjectName(path);
        if (form == path || !GameUtility.Config_UseAssetBundles.Value) return form;
        return AssetList.FindItemByPath(form)?.Exist == true ? form : path;
    }

    private static (string Path, string Form)? LocalizedForm(string line, string language)
    {
        string extension = Path.GetExtension(line).ToLowerInvariant();
        string? suffix = language switch { "french" => "_fr", "german" => "_de", "spanish" => "_es", _ => null };
        if (extension == AssetFiles.Scene)
        {
            // Scenes are looked up by bare name, so folder and extension go: Town becomes Town_fr
            // in french. A language without a suffix maps the scene to itself.
            string scene = Path.GetFileNameWithoutExtension(line);
            return (scene, scene + suffix);
        }
        string folder = language + extension switch
        {
            AssetFiles.Tree => "/Prefabs/",
            ".png" => "/Images/",
            AssetFiles.Data => "/ScriptObjs/",
            _ => "",
        };
        if (line.Contains("Assets/Resources", StringComparison.Ordinal))
        {
            string path = line.Replace(AssetList.ResourcesPrefix, "", StringComparison.Ordinal);
            // The key has no extension, so both sides are cut at the first dot: "UI/Icon.png"
            // gives "UI/Icon" and, in french, "UlmyDevelopment/Loc/french/Images/UI/Icon". Without
            // a dot, or with one in front, the line is skipped.
            return path.IndexOf('.') is > 0 and int dot ? (path[..dot], LocalizedFolder + folder + path[..dot]) : null;
        }
        if (line.Contains(AssetList.StreamingAssetsPrefix, StringComparison.Ordinal) && extension == ".film")
        {
            string path = line.Replace(AssetList.StreamingAssetsPrefix, "StreamingAssets/", StringComparison.Ordinal);
            return (path, path[..^extension.Length] + suffix + extension);
        }
        return (line, line.Replace(AssetList.AssetsPrefix, AssetList.AssetsPrefix + LocalizedFolder + folder, StringComparison.Ordinal));
    }
}
