namespace VIDA;

/// <summary>One thing that a campaign does, as a factor.</summary>
public class QuestCampaignIcon : Component
{
    public Label? Text;

    /// <summary>Names the card or the skill that is favoured.</summary>
    public Label? Favourite;
    public Image? UnitIcon;

    public static string ValueToString(int value)
    {
        if (value == 0) return "0";
        if (value >= 100) return value % 100 == 0 ? $"{value / 100}" : $"{value / 100}.{value % 100 / 10}";
        var (numerator, denominator) = ValueToFraction(value);
        return $"{numerator}/{denominator}";
    }

    /// <summary>The percentage in tenths or coarser parts, where it is such.</summary>
    public static (int Numerator, int Denominator) ValueToFraction(int value)
    {
        for (int parts = 1; parts <= 10; parts++)
            if (value * parts % 100 == 0) return (value * parts / 100, parts);
        return (1, 1);
    }

    // It shows again whenever another campaign is bound to it.
    protected override void OnEnable()
    {
        if (DataSource.FindDataOfClass<QuestCampaignData>(GameObject, null) is not { } campaign)
        {
            GameObject.SetActive(false);
            return;
        }
        if (UnitIcon) ShowShard(campaign.unit);
        if (Text) Text!.Text = ValueToString(campaign.value);
        if (Favourite) Favourite!.Text = NameOf(campaign);
    }

    private static string NameOf(QuestCampaignData campaign)
    {
        var master = GameManager.Instance.MasterParam;
        return (campaign.type == QuestCampaignValueTypes.InspirationSkill ? master.GetInspirationSkillParam(campaign.favourite)?.Ability?.name
            : master.GetConceptCardParam(campaign.favourite)?.name) ?? "";
    }

    private void ShowShard(string? unit)
    {
        var master = GameManager.Instance.MasterParam;
        var shard = master.FindUnitParam(unit) is { } param ? master.GetItemParam(param.piece) : null;
        UnitIcon!.GameObject.SetActive(shard != null);
        if (shard != null) UnitIcon.Sprite = AssetManager.Load<SpriteSheet>("ItemIcon/small")?.GetSprite(shard.icon);
    }
}
