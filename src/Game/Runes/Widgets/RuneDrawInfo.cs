namespace VIDA;

/// <summary>All that there is to say of a rune: picture, name, values and set.</summary>
public class RuneDrawInfo : Component
{
    public RuneIcon mRuneIcon;
    public Label mRuneName;

    /// <summary>The place that it is for.</summary>
    public Label mRuneSlotNumberText;
    public RuneDrawSetEff mRuneDrawSetEff;
    public RuneDrawBaseState mRuneDrawBaseState;
    public RuneDrawEvoState mRuneDrawEvoState;

    public void SetDrawParam(BindRuneData entry)
    {
        if (entry is not { Rune: { } rune, Item: { } item }) return;
        mRuneIcon.Setup(entry);
        (mRuneName.Text, mRuneSlotNumberText.Text) = (item.name, LocalizedText.Get($"sys.RUNE_SLOT_TEXT_{rune.Slot + 1}"));
        mRuneDrawSetEff.SetDrawParam(entry);
        mRuneDrawBaseState.SetDrawParam(entry);
        mRuneDrawEvoState.SetDrawParam(entry);
    }
}

/// <summary>What the set of a rune gives, and how many runes of it that takes.</summary>
public class RuneDrawSetEff : Component
{
    public Label mSetEffStatus;

    /// <summary>What a set gives, so many times over.</summary>
    public static string Describe(RuneSetEff effect, int times = 1) => string.Join(", ", effect.state.Select(state =>
        $"{LocalizedText.Get("sys." + state.type)} +{state.vone * times}{(state.calc == SkillParamCalcTypes.Scale ? Written.PercentSign : "")}"));

    public static string Sentence(RuneSetEff? effect) =>
        effect is { state.Length: > 0 } ? LocalizedText.Get("sys.RUNE_SET_EFFECT", effect.cost, effect.name, Describe(effect)) : "";

    public void SetDrawParam(BindRuneData rune) => mSetEffStatus.Text = Sentence(rune.RuneParam?.RuneSetEff);
}
