namespace VIDA;

/// <summary>Applies answers about artifacts. Each method says whether it could; the request stays in the queue for its sender.</summary>
public static class ArtifactAnswer
{
    private static GameManager Hub => GameManager.Instance;

    /// <summary>For an answer that brings what changed.</summary>
    public static bool Merge(WWWResult www) => Apply<Json_PlayerDataAll>(www, Merge);

    public static bool Marked(WWWResult www) => Apply<Json_ArtifactFavorite>(www, static body => Merge(new Json_PlayerDataAll { player = body.player!, artifacts = body.artifacts! }));

    public static bool Converted(WWWResult www) => Apply<ReqArtifactConvert.Response>(www, static body => Part(body, body.iids));

    public static bool Sold(WWWResult www) => Apply<ReqArtifactSell.Response>(www, static body => Part(body, body.sells));

    public static bool Apply<T>(WWWResult www, Action<T> apply) where T : class
    {
        try
        {
            if (FlowNode_Network.ReadBody<T>(www) is not { } body) return false;
            apply(body);
            Hub.Player.UpdateArtifactOwner();
            GrowthAnswer.RefreshPurse();
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }

    private static void Merge(Json_PlayerDataAll body)
    {
        GrowthAnswer.Apply(body);
        if (body.artifacts != null) Hub.Deserialize(body.artifacts, differenceUpdate: true);
    }

    /// <param name="gone">Without these, the answer lists all that are left.</param>
    private static void Part(Json_PlayerDataAll body, long[]? gone)
    {
        GrowthAnswer.Apply(body);
        foreach (long id in gone ?? []) Hub.Player.RemoveArtifactByUniqueID(id);
        if (gone is null && body.artifacts != null) Hub.Deserialize(body.artifacts);
    }
}
