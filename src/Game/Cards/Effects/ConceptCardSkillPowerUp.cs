/*
 * Shows page by page what an awakening or the highest level added to a card. SetData compares the
 * card as it is now with its earlier level and awakening count, queues the pages and shows the
 * first; each tap then takes one more page from the queue. SkillPowerUpResult works out the
 * changed bonuses and divides them into pages, and AbilityPowerUpResult does the same for
 * abilities. ConceptCardMaxPowerUp joins the two, skills first.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>Tells how a card's skills grew with an awakening, a page for each tap.</summary>
[Pin(PIN_PAGE_NEXT, "Next page", PinTypes.Input)]
[Pin(PIN_FINISHED, "Finished", PinTypes.Output)]
[Pin(PIN_NO_CONTENTS, "Nothing to show", PinTypes.Output)]
public class ConceptCardSkillPowerUp : Screen
{
    public const int PIN_PAGE_NEXT = 0, PIN_FINISHED = 100, PIN_NO_CONTENTS = 101;

    public SkillPowerUpResult skillPowerUpResult;

    public override void Activated(int pinID)
    {
        // The pages run out on the tap after the last one, so that page stays up until the player
        // taps again.
        if (pinID == PIN_PAGE_NEXT && !ShowNextPage()) Fire(PIN_FINISHED);
    }

    public void SetData(ConceptCardData card, ConceptCardEffectRoutine.EffectAltData before)
    {
        Collect(card, before);
        // An empty queue at the start fires its own pin, which lets the flow tell "nothing to
        // show" from "all seen".
        if (!ShowNextPage()) Fire(PIN_NO_CONTENTS);
    }

    protected virtual void Collect(ConceptCardData card, ConceptCardEffectRoutine.EffectAltData before) => skillPowerUpResult.SetData(card, before, false);

    protected virtual bool ShowNextPage() => skillPowerUpResult.ApplyContent();
}

/// <summary>The same for a card that has reached its highest level, followed by the abilities that come with that.</summary>
public class ConceptCardMaxPowerUp : ConceptCardSkillPowerUp
{
    public AbilityPowerUpResult abilityPowerUpResult;

    protected override void Collect(ConceptCardData card, ConceptCardEffectRoutine.EffectAltData before)
    {
        skillPowerUpResult.SetData(card, before, true);
        abilityPowerUpResult.SetData(card);
    }

    protected override bool ShowNextPage()
    {
        // Skill pages are used up before the first ability page is taken. The skill panel is
        // hidden only once an ability page was found, so without abilities the last skill page
        // stays visible when the show finishes.
        if (base.ShowNextPage()) return true;
        if (!abilityPowerUpResult.ApplyContent()) return false;
        Reveal(skillPowerUpResult, false);
        return true;
    }
}

/// <summary>The abilities that a card brings at its highest level, so many at a time.</summary>
public class AbilityPowerUpResult : Component
{
    public AbilityPowerUpResultContent contentBase;
    public int onePageContentsMax = 3;

    private Queue<AbilityParam[]> pages = [];

    /// <summary>
    /// Without an effect that has abilities for the highest level the queue is empty. Otherwise 7
    /// abilities at 3 a page make pages of 3, 3 and 1. The page size must be at least 1, or Chunk
    /// throws.
    /// </summary>
    public void SetData(ConceptCardData card) =>
        pages = new(card.EquipEffects?.Exists(static effect => effect.IsExistAbilityLvMax) == true ? card.GetMaxLerningAbilities().Chunk(onePageContentsMax) : []);

    /// <returns>False when all pages have been shown.</returns>
    public bool ApplyContent()
    {
        if (!pages.TryDequeue(out var page)) return false;
        contentBase.Repeat(page, static (content, ability) => content.SetData(ability));
        return true;
    }
}

public class AbilityPowerUpResultContent : GrowthRow
{
    public void SetData(AbilityParam data) => Show(data);
}

/// <summary>For each card skill whose bonus changed, its name and the values before and after, in pages of so many lines.</summary>
public class SkillPowerUpResult : Component
{
    public SkillPowerUpResultContent contentBase;
    public int onePageContentsHightMax = 6;

    private Queue<List<DispParam>> pages = [];

    /// <summary>A skill that doesn't fit goes on under its name on the next page.</summary>
    public static IEnumerable<List<DispParam>> Paginate(IEnumerable<DispParam> entries, int lines)
    {
        // The used count includes the line for each skill's name. With 6 lines, skill A with 7
        // rows and B with 2 give a first page of A with 5 rows (1 + 5), then a second of A with 2
        // and B with 2 (3 + 3).
        var (page, used) = (new List<DispParam>(), 0);
        foreach (var entry in entries)
        {
            // A skill without changed rows never enters the loop, so its name doesn't appear
            // either.
            for (var rest = entry.Rows; rest.Length > 0;)
            {
                // One line is kept for the name. This needs a page of at least 2 lines; then the
                // check below guarantees room for at least one row, and the loop always advances.
                int fitting = Math.Min(rest.Length, lines - used - 1);
                page.Add(entry with { Rows = rest[..fitting] });
                (rest, used) = (rest[fitting..], used + 1 + fitting);
                // The page stays open only if a name and one row still fit. At 4 used of 6 it
                // does; at 5 a name would stand alone, so the page is closed.
                if (used + 1 < lines) continue;
                yield return page;
                (page, used) = ([], 0);
            }
        }
        if (page.Count > 0) yield return page;
    }

    /// <summary>
    /// Of skills with the same name only the first counts. Only the values afterwards can include
    /// the bonus for the highest level. The queue's constructor runs the lazy pagination to its
    /// end, so later changes to the card don't alter the pages.
    /// </summary>
    public void SetData(ConceptCardData card, ConceptCardEffectRoutine.EffectAltData before, bool includeMax) => pages = new(Paginate(
        card.GetCardSkills().DistinctBy(static effect => effect.CardSkill!.Name).Select(effect => new DispParam(effect.CardSkill!.Name!,
            [.. Changes(new(effect, card, before.prevLevel, before.prevAwakeCount, false), new(effect, card, card.Lv, card.AwakeCount, includeMax))])),
        onePageContentsHightMax));

    /// <returns>False when all pages have been shown.</returns>
    public bool ApplyContent()
    {
        if (!pages.TryDequeue(out var page)) return false;
        contentBase.Repeat(page, static (content, entry) => content.SetData(entry));
        return true;
    }

    /// <summary>
    /// Each part holds four blocks in fixed order: base and bonus before, base and bonus after. A
    /// row arises only if the bonus differs, even when the base has changed. Base 100 to 120 with
    /// bonus 10 to 15 gives 110, 135 and a bonus of 15.
    /// </summary>
    private static IEnumerable<Row> Changes(ConceptCardSkillValues before, ConceptCardSkillValues after)
    {
        (string Unit, BaseStatus[] Blocks)[] parts =
            [("", [before.Add, before.BonusAdd, after.Add, after.BonusAdd]), (Written.PercentSign, [before.Mul, before.BonusMul, after.Mul, after.BonusMul])];
        // Within a kind the flat value comes before the percentage. Tokkou and Tokubou give a row
        // per tag found in the bonus afterwards, and a tag absent from another block counts as 0
        // there; other kinds pass once with a null tag.
        return from kind in StatusListItem.Kinds
               from part in parts
               from tag in kind is ParamTypes.Tokkou or ParamTypes.Tokubou
                   ? StatusList.TagsOf(part.Blocks[3], kind).values.Select(static entry => (string?)entry.tag) : (string?[])[null]
               let values = Array.ConvertAll(part.Blocks, block => tag is null ? block[kind] : StatusList.TagsOf(block, kind).Find(tag)?.value ?? 0)
               where values[1] != values[3]
               select new Row(tag is null ? Words("sys." + kind) : Words("sys." + kind, StatusList.ReplaceTag(tag)),
                   values[0] + values[1], values[2] + values[3], values[3], part.Unit);
    }

    public sealed record DispParam(string Skill, Row[] Rows);

    /// <summary>
    /// Before and After contain the bonus already. Bonus is the whole bonus afterwards, not the
    /// increase.
    /// </summary>
    public sealed record Row(string Name, int Before, int After, int Bonus, string Unit);
}

public class SkillPowerUpResultContent : Component
{
    public Label skillNameText;
    public SkillPowerUpResultContentStatus statusBase;

    public void SetData(SkillPowerUpResult.DispParam entry)
    {
        Put(skillNameText, entry.Skill);
        statusBase.Repeat(entry.Rows, static (line, row) => line.SetData(row));
    }
}

public class SkillPowerUpResultContentStatus : Component
{
    public Label paramNameText, prevParamText, resultParamText, resultAddedParamText;

    public void SetData(SkillPowerUpResult.Row row)
    {
        Put(paramNameText, row.Name);
        Put(prevParamText, Written.Number(row.Before) + row.Unit);
        Put(resultParamText, Written.Number(row.After) + row.Unit);
        // Only the plus is added by hand, since a negative number brings its own sign: 15 with a
        // percent unit reads "(+15%)".
        Put(resultAddedParamText, $"({(row.Bonus < 0 ? "" : "+")}{Written.Number(row.Bonus)}{row.Unit})");
    }
}
