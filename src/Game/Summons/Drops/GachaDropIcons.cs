namespace VIDA;

/// <summary>The icons of one place, one for each kind of result. Several kinds may share one.</summary>
public readonly record struct GachaDropIcons(GameObject? Unit, GameObject? Item, GameObject? Artifact, GameObject? Card)
{
    /// <summary>Icons that stand in a list of values under the names of their kinds.</summary>
    public static GachaDropIcons In(SerializeValueList values, string card = "concept_card") =>
        new(values.GetGameObject("unit"), values.GetGameObject("item"), values.GetGameObject("artifact"), values.GetGameObject(card));

    /// <summary>A unit as it leaves the kiln, for looking at.</summary>
    public static UnitData CreateUnitData(UnitParam unit)
    {
        var master = GameManager.Instance.MasterParam;
        var jobs = (unit.jobsets ?? []).Select(master.GetJobSetParam).OfType<JobSetParam>().Select(static (set, i) => new Json_Job { iid = i + 1, iname = set.job });
        var data = new UnitData();
        data.Deserialize(new Json_Unit { iid = 1, iname = unit.iname, rare = unit.rare, lv = 1, jobs = [.. jobs], select = new() });
        data.JobRankUp(0);
        return data;
    }

    /// <summary>Binds a result to an icon, both as it is and as the record that icons of its kind read.</summary>
    public static void Bind(GameObject icon, GachaDropData drop)
    {
        DataSource.Bind(icon, drop);
        DataSource.Bind(icon, drop.unit is null ? null : CreateUnitData(drop.unit));
        DataSource.Bind(icon, drop.item is null ? null : ItemData.CreateItemDataForDisplay(drop.item.iname, drop.num));
        DataSource.Bind(icon, drop.artifact is null ? null : ArtifactData.CreateArtifactDataForDisplay(drop.artifact, drop.Rare));
        DataSource.Bind(icon, drop.conceptcard is null ? null : ConceptCardData.CreateConceptCardDataForDisplay(drop.conceptcard.iname));
        GameParameter.UpdateAll(icon);
    }

    public GameObject? Of(GachaDropData.Type kind) => (kind switch
    {
        GachaDropData.Type.Unit => Unit,
        GachaDropData.Type.Item => Item,
        GachaDropData.Type.Artifact => Artifact,
        GachaDropData.Type.ConceptCard => Card,
        _ => null,
    }).OrNull();

    public void Hide()
    {
        foreach (var icon in (ReadOnlySpan<GameObject?>)[Unit, Item, Artifact, Card]) GameUtility.SetGameObjectActive(icon, false);
    }

    /// <returns>The icon that now shows the result, if its kind has one.</returns>
    public GameObject? Show(GachaDropData drop)
    {
        Hide();
        if (Of(drop.type) is not { } icon) return null;
        Bind(icon, drop);
        icon.SetActive(true);
        return icon;
    }
}
