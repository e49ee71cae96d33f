using static VIDA.PartySlotIndex;
using static VIDA.PartySlotType;

namespace VIDA.Tests.Units;

/// <summary>What a place of the party says about itself. The player owns nobody.</summary>
public class PartyPlaceTests : UnitTest
{
    [Theory]
    [InlineData(Main1, Free, false, "Leader")]
    [InlineData(Main2, Free, false, "")]
    [InlineData(Main4, NpcHero, false, "Hero, Lock")]
    [InlineData(Main4, ForcedHero, false, "Closed")] // he can't come
    [InlineData(Main3, Locked, false, "Closed")]
    [InlineData(Main3, Locked, true, "")]
    [InlineData(Main3, Locked, true, "Stays", true)]
    [InlineData(Sub2, Free, false, "Reserve")]
    [InlineData(Support, Free, false, "Friend, Borrow")]
    [InlineData(Support, Locked, false, "Closed")]
    public void A_place_says_what_it_is(PartySlotIndex place, PartySlotType type, bool isSettable, string signs, bool isFilled = false)
    {
        LoadMaster();
        var slot = new GameObject("Place").Add<UnitSlot>();
        (slot.Label_Leader, slot.Label_Hero, slot.Label_Support, slot.Label_Sub) = (Sign("Leader"), Sign("Hero"), Sign("Friend"), Sign("Reserve"));
        (slot.Lock, slot.Disabled, slot.Support_Empty, slot.OverlayImage, slot.RentalIcon) = (Sign("Lock"), Sign("Closed"), Sign("Borrow"), Sign("Stays"), Sign("Guest"));
        DataSource.Bind(slot.GameObject, new PartySlotData(type, "UN_ROVAN", place, isSettable));
        if (isFilled) DataSource.Bind(slot.GameObject, Read(Record()));
        slot.UpdateValue();
        var parts = Enumerable.Range(0, slot.Transform.ChildCount).Select(i => slot.Transform.Child(i).GameObject);
        Assert.Equal(signs, string.Join(", ", parts.Where(static part => part.Active).Select(static part => part.Name)));

        GameObject Sign(string name)
        {
            var sign = new GameObject(name);
            sign.Transform.SetParent(slot.Transform, false);
            return sign;
        }
    }
}
