namespace VIDA;

/// <summary>
/// Knows what a unit, a skill, a quest or a card needs before it is shown, and queues what isn't here yet. Whoever calls starts the
/// download afterwards.
/// </summary>
public static partial class DownloadUtility
{
    private static Action<string>? mListener;

    private static MasterParam Master => GameManager.Instance.MasterParam;

    public static void DownloadConceptCard(ConceptCardParam? card)
    {
        if (card is null || string.IsNullOrEmpty(card.icon)) return;
        Prepare(AssetPath.ConceptCard(card));
        if (!string.IsNullOrEmpty(card.bg_image)) Prepare(AssetPath.ConceptCard(card.bg_image));
        foreach (string name in card.unit_images ?? [])
            if (name.Length > 0) Prepare(AssetPath.UnitImage(name));
        DownloadUnit(Master.FindUnitParam(card.first_get_unit), null);
        foreach (var effect in card.effects ?? [])
        {
            if (ArtifactNamed(effect.skin) is not { } skin || Master.GetConceptCardConditions(effect.cnds_iname)?.GetUnitGroupParam() is not { } group) continue;
            foreach (var unit in (group.units ?? []).Select(Master.FindUnitParam).OfType<UnitParam>())
            {
                PrepareSkin(unit, skin);
                PrepareDownloadUnitVoice(unit, skin);
            }
        }
    }

    /// <summary>All files of some groups, in the player's language.</summary>
    public static void PrepareAssetByAssetBundleFlags(AssetBundleFlags flags)
    {
        foreach (var item in AssetManager.AssetList.Assets)
            if (item.Size != 0 && (item.Flags & flags) != 0) AssetManager.PrepareAssets(AssetManager.LocalizedItem(item) ?? item);
    }

    /// <summary>Tells the paths that a walk names, and queues none of them.</summary>
    internal static void Overhear(Action walk, Action<string> listener)
    {
        mListener = listener;
        try
        {
            walk();
        }
        finally
        {
            mListener = null;
        }
    }

    /// <summary>Both files of a set of sounds.</summary>
    internal static string[] CueSheet(string name) => Streamed(MySound.CueSheetFileName(name));

    private static string[] Streamed(string[]? files) => [.. (files ?? []).Select(static file => "StreamingAssets/" + file)];

    private static void Prepare(params ReadOnlySpan<string?> paths)
    {
        foreach (string? path in paths)
            if (!string.IsNullOrEmpty(path)) (mListener ?? AssetManager.PrepareAssets)(path);
    }

    private static ArtifactParam? ArtifactNamed(string? iname) => string.IsNullOrEmpty(iname) ? null : Master.Artifacts?.Find(artifact => artifact.iname == iname);
}
