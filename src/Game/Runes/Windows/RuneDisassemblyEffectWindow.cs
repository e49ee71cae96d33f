namespace VIDA;

/// <summary>How well taking runes apart went, and what it gave.</summary>
public class RuneDisassemblyEffectWindow : Popup
{
    public RuneDrawDisassemblyEffect mRuneDrawDisassemblyEffect;
    public GrowthRow mItemIcon;

    public void Setup(ReqRuneDisassembly.Response response)
    {
        mRuneDrawDisassemblyEffect.SetDrawParam(response.GetResult());
        mItemIcon.Repeat(response.rewards ?? [], static (row, reward) =>
        {
            var gained = new ConsumeItemData(Master.GetItemParam(reward.iname)!, reward.num);
            DataSource.Bind(row.GameObject, gained);
            row.Show(gained.Item, gained.Num);
        });
    }
}

/// <summary>Something that was used up, or came of it.</summary>
public sealed record ConsumeItemData(ItemParam Item, int Num);

/// <summary>Says how well it went, in words, colour and sound.</summary>
public class RuneDrawDisassemblyEffect : Component
{
    public Label mTitle;
    public GameObject SuccessEffect;

    /// <summary>By how well it went.</summary>
    public string[] GradeSounds = [];
    public Color[] GradeColors = [];

    public void SetDrawParam(ReqRuneDisassembly.Response.Result result)
    {
        (mTitle.Text, mTitle.Color) = (LocalizedText.Get("sys.RUNE_DISASSEMBLY_" + result.ToString().ToUpperInvariant()), GradeColors[(int)result]);
        MySound.Instance.PlaySEOneShot(GradeSounds[(int)result]);
        Objects.Copy(SuccessEffect, mTitle.Transform);
    }
}
