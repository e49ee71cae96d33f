/*
 * Lists a unit's doors with the bonuses and status gains each has at the level cap, whatever level
 * the unit has reached. The window makes one row per door, leaving out the Unlock category, and
 * each row works out its own figures through TobiraUtility. Only the mark for a finished door
 * depends on the unit's progress.
 */
namespace VIDA;

/// <summary>What all of a unit's doors give once they are wide open.</summary>
public class TobiraStatusCheckWindow : Popup
{
    public const string PATH = "UI/TobiraStatusCheckWindow";

    public TobiraStatusListItem m_TobiraStatusListItemTemplate;

    public void Setup(UnitData unit) => m_TobiraStatusListItemTemplate.Repeat(
        Master.GetTobiraListForUnit(unit.UnitID)?.OfType<TobiraParam>().Where(static door => door.TobiraCategory != TobiraParam.Category.Unlock),
        (row, door) => row.Setup(unit, door));
}

public class TobiraStatusListItem : Component
{
    public ImageArray m_IconTobira;
    public Label m_TextTobiraName, Status;
    public TobiraLearnSkill m_TobiraLearnSkillTemplate;

    /// <summary>The unit has come so far with this door.</summary>
    public GameObject m_TobiraLvMaxObject;

    public void Setup(UnitData unit, TobiraParam door)
    {
        var category = door.TobiraCategory;
        // Pictures count from 0 and the listed categories from 1, so category 1 shows picture 0.
        m_IconTobira.ImageIndex = (int)category - 1;
        m_TextTobiraName.Text = TobiraParam.GetCategoryName(category);
        // A door for which the unit has no data counts as not finished.
        m_TobiraLvMaxObject.SetActive(unit.GetTobiraData(category) is { IsMaxLv: true });
        m_TobiraLearnSkillTemplate.Repeat(TobiraUtility.BonusOf(unit, category, justLearnLevel: false), static (line, bonus) => line.Setup(bonus.Title, bonus.About));
        // A door not yet enabled keeps its name and bonuses but shows a notice instead of figures.
        if (!door.Enable)
        {
            Status.Text = LocalizedText.Get("sys.TOBIRA_COMING_SOON");
            return;
        }
        var (add, scale) = (new BaseStatus(), new BaseStatus());
        // Fills both statuses: add holds flat gains, scale those shown in percent.
        TobiraUtility.CalcTobiraParameter(unit.UnitID!, category, GameManager.Instance.MasterParam.FixParam.TobiraLvCap, add, scale);
        Status.Text = string.Join(", ", Gains(add, "").Concat(Gains(scale, Written.PercentSign)));

        // Kinds at zero are left out. With 50 in add and 0 in scale, a kind appears once, without
        // the percent sign.
        static IEnumerable<string> Gains(BaseStatus status, string unit) =>
            StatusListItem.Kinds.Where(kind => status[kind] != 0).Select(kind => $"{LocalizedText.Get("sys." + kind)} {Written.Signed(status[kind])}{unit}");
    }
}

/// <summary>Something that lies behind a door.</summary>
public class TobiraLearnSkill : Component
{
    public Label m_LearnSkillName, m_LearnSkillEffect;

    public void Setup(string name, string effect) => (m_LearnSkillName.Text, m_LearnSkillEffect.Text) = (name, effect);
}
