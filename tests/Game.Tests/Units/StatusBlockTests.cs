/*
 * Checks the arithmetic of BaseStatus and the text it is saved as. The tests need no master data:
 * they fill a status by hand, apply rates or resistance to it, or send it through ToSuspendString
 * and FromSuspendString.
 */
using System.Globalization;

namespace VIDA.Tests.Units;

public class StatusBlockTests
{
    [Theory]
    [InlineData(100, 25, 125)]
    [InlineData(-7, 50, -10)] // rounded towards zero
    [InlineData(20000, 80, 30000)] // as much as a value can be
    public void Rates_apply_to_each_value(short value, short rate, short expected)
    {
        // Each value gains value * rate / 100. For -7 at 50 that is -3.5, cut to -3, which makes
        // -10; 20000 at 80 would make 36000 and stops at 30000. Health goes past that limit.
        BaseStatus status = new(), rates = new();
        (status.param.atk, status.element_resist.fire, status.param.hp) = (value, value, 100_000);
        (rates.param.atk, rates.element_resist.fire, rates.param.hp) = (rate, rate, rate);

        status.AddRate(rates);

        Assert.Equal((expected, expected, 100_000 + 1000 * rate), (status.param.atk, status.element_resist.fire, status.param.hp));
    }

    [Theory]
    [InlineData("en-US")]
    [InlineData("sv-SE")] // writes another minus sign
    public void A_status_survives_as_text(string culture)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        try
        {
            // The negative numbers matter here, since only they would show the culture's own minus
            // sign.
            BaseStatus status = new(), copy = new();
            (status.param.hp, status.param.def, status.enchant_resist[EnchantTypes.Poison]) = (1234, -5, 40);
            status.bonus[BattleBonus.HpCostRate] = -20;

            Assert.True(copy.FromSuspendString(status.ToSuspendString()));
            Assert.Equal((1234, -5, 40), (copy.param.hp, copy.param.def, copy.enchant_resist[EnchantTypes.Poison]));
            Assert.Equal(-20, copy.bonus[BattleBonus.HpCostRate]);
        }
        finally
        {
            // The culture is put back even when an assertion fails, so that it can't leak into
            // later tests.
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void An_empty_status_is_short()
    {
        // Values of zero aren't written: six empty sections and two empty lists remain, eight
        // parts between seven bars.
        Assert.Equal("""||||||{"values":[]}|{"values":[]}""", new BaseStatus().ToSuspendString());
    }

    [Fact]
    public void Resistance_takes_its_part_of_health_beyond_16_bits()
    {
        var status = new BaseStatus();
        (status.param.hp, status.param.atk, status.param.mp) = (100_000, 80, 80);

        // Every entry is 10, so health and attack lose a tenth, while mp stays at 80.
        Unit.ApplyStatusResistBuff([.. Enumerable.Repeat(10, StatusParam.MAX_STATUS)], status);

        Assert.Equal((90_000, 72, 80), (status.param.hp, status.param.atk, status.param.mp));
    }

    [Theory]
    [InlineData(null, true, 0)]
    [InlineData("h=5", false, 0)] // sections are missing
    [InlineData("h=5,99=1,x=2,4=7|||||||", false, 5)] // what can be read is read
    public void Broken_texts_are_read_as_far_as_they_go(string? text, bool whole, int hp)
    {
        var status = new BaseStatus();

        // Null counts as a whole text and leaves the status at zero. Too few sections fail before
        // h is read, whereas bad entries in a text with all eight sections make the result false
        // but still leave h = 5 in place.
        Assert.Equal(whole, status.FromSuspendString(text));
        Assert.Equal(hp, status.param.hp);
    }
}
