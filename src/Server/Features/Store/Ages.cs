/*
 * Works out the buyer's age from a birthday that Tell stores as a day number, where 0 means not
 * told yet. If the options don't ask for ages, Of returns the fixed OfAge and never looks at the
 * birthday.
 */
using Server.Calls;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Play money knows no age. A store that has to ask for one is told the buyer's birthday, once.</summary>
internal static class Ages
{
    public static int Of(Call call)
    {
        if (!call.Options.AsksAges) return FlowNode_PaymentCheckChargeLimit.OfAge;
        Call.Check(call.Player.Store.Now.Born > 0, EErrCode.ChargeAge000);
        var (born, today) = (DateOnly.FromDayNumber(call.Player.Store.Now.Born), DateOnly.FromDateTime(call.Date));
        int age = today.Year - born.Year;
        // Takes a year off before this year's birthday: born on 20 August 2000, one is 19 on 1 May
        // 2020.
        return born.AddYears(age) > today ? age - 1 : age;
    }

    [Answers("charge/age")]
    public static object Tell(Call call)
    {
        var (year, month, day) = ((int)call.Number("birth_year"), (int)call.Number("birth_month"), (int)call.Number("birth_day"));
        // Year and month are tested first, because DaysInMonth throws on values out of range.
        Call.Check(year is >= 1900 and < 9999 && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month), EErrCode.IllegalParam);
        var born = new DateOnly(year, month, day);
        Call.Check(born <= DateOnly.FromDateTime(call.Date), EErrCode.IllegalParam);
        var notes = call.Player.Store.Change();
        Call.Check(notes.Born == 0 || notes.Born == born.DayNumber, EErrCode.IllegalParam); // nobody grows older by saying so
        notes.Born = born.DayNumber;
        return new { age = Of(call) };
    }
}
