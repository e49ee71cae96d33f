namespace VIDA;

/// <summary>A line or a tile about one thing that units grow by. Each of its parts may be absent.</summary>
public class GrowthRow : Component
{
    public RawImage? Icon;

    /// <summary>By rarity.</summary>
    public ImageArray? Ground;
    public Label? Title, Detail, Amount;
    public VIDA_Button? Button;

    /// <summary>For a closer look.</summary>
    public VIDA_Button? Look;
    public GameObject? Mark;
    public Color EnoughColor = Color.White, ShortColor = Color.White;

    public void Show(string? icon, string? title, string? detail = "", string amount = "")
    {
        if (Icon) Icon!.Texture = string.IsNullOrEmpty(icon) ? null : AssetManager.Load<Texture2D>(icon);
        if (Icon) Icon!.Enabled = Icon.Texture;
        GameUtility.SetText(Title, title ?? "");
        GameUtility.SetText(Detail, detail ?? "");
        GameUtility.SetText(Amount, amount);
    }

    public void Show(ItemParam item, string amount = "")
    {
        GameObject.Name = item.name;
        Show(AssetPath.ItemIcon(item), item.name, item.Expr, amount);
        if (Ground) Ground!.ImageIndex = Math.Min(item.rare, Ground.Images.Length - 1);
    }

    public void Show(ItemParam item, int count) => Show(item, "×" + Written.Number(count));

    /// <summary>How many of an item the player has, against how many are needed.</summary>
    public void ShowNeed(ItemParam item, int needed)
    {
        int owned = GameManager.Instance.Player.GetItemAmount(item.iname);
        Show(item, Written.Of(owned, needed));
        if (Amount) Amount!.Color = owned < needed ? ShortColor : EnoughColor;
    }

    public void Show(JobParam job, string detail = "") => Show(AssetPath.JobIconSmall(job), job.name, detail);

    public void Show(AbilityParam ability) => Show(AssetPath.AbilityIcon(ability), ability.name, ability.expr);

    /// <summary>With what it does at its level.</summary>
    public void Show(AbilityData ability) =>
        Show(AssetPath.AbilityIcon(ability.Param!), ability.AbilityName, SkillEffects.Of(ability), LocalizedText.Get("sys.UE_LEVEL", ability.Rank));

    /// <param name="rank">That of the ability which teaches it.</param>
    public void Show(SkillParam skill, int rank = 1) =>
        Show(null, skill.name, SkillEffects.Of(skill, rank, Math.Max(skill.lvcap, 1)), skill.cost > 0 ? LocalizedText.Get("sys.UE_SKILL_COST", skill.cost) : "");

    /// <summary>A level of a bond, whose kind the row's sign tells.</summary>
    public void ShowLevel(BondGroupBuffDetaillParam level)
    {
        DataSource.Bind(GameObject, level.TypeDetail);
        GameParameter.UpdateAll(GameObject);
        Show(null, level.Name, level.Expr, LocalizedText.Get("sys.BOND_LEVEL", level.Level));
    }

    public void OnClick(Action action) => Button.OrNull()?.AddListener(_ => action());
}
