namespace VIDA;

/// <summary>Takes over what answers about artifacts bring.</summary>
public static class ArtifactAnswer
{
    private static GameManager Hub => GameManager.Instance;

    /// <summary>For an answer that brings what changed.</summary>
    public static void Merge(Json_PlayerDataAll body)
    {
        GrowthAnswer.Apply(body);
        if (body.artifacts != null) Hub.Deserialize(body.artifacts, differenceUpdate: true);
        Refresh();
    }

    public static void Converted(ReqArtifactConvert.Response body) => Part(body, body.iids);

    public static void Sold(ReqArtifactSell.Response body) => Part(body, body.sells);

    /// <summary>After every change: whoever wears one wears it as it is now.</summary>
    public static void Refresh()
    {
        Hub.Player.UpdateArtifactOwner();
        GrowthAnswer.RefreshPurse();
    }

    /// <param name="gone">Without these, the answer lists all that are left.</param>
    private static void Part(Json_PlayerDataAll body, long[]? gone)
    {
        GrowthAnswer.Apply(body);
        foreach (long id in gone ?? []) Hub.Player.RemoveArtifactByUniqueID(id);
        if (gone is null && body.artifacts != null) Hub.Deserialize(body.artifacts);
        Refresh();
    }
}
