namespace VIDA;

/// <summary>Shows the summon that is bound above it: its name, its line, and whom or what it features.</summary>
public class GachaPoster : Component, IGameParameter
{
    public Label? Name, Message;

    /// <summary>Shows while the summon is free.</summary>
    public GameObject? Free;

    /// <summary>Places for the featured; each gets a drop bound, or hides.</summary>
    public GameObject[] Featured = [];

    /// <summary>Shows while the last place is empty.</summary>
    public GameObject? Keeper;

    public void UpdateValue()
    {
        var bound = DataSource.FindDataOfClass<GachaTopParamNew>(GameObject, null);
        GameUtility.SetGameObjectActive(Free, bound is { advice: SummonAdvice.Free });
        if (bound is not { } gacha) return;
        GameUtility.SetText(Name, gacha.name);
        GameUtility.SetText(Message, gacha.msg);
        if (Featured.Length == 0) return;
        var featured = gacha.Featured;
        foreach (var (i, place) in Featured.Index())
        {
            place.SetActive(i < featured.Count);
            if (i < featured.Count) GachaDropIcons.Bind(place, featured[i]);
        }
        GameUtility.SetGameObjectActive(Keeper, featured.Count < Featured.Length);
    }

    protected override void OnEnable() => UpdateValue();
}
