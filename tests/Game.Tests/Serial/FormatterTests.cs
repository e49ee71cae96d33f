using MessagePack;
using VIDA.Formatters;

namespace VIDA.Tests.Serial;

public class FormatterTests
{
    private static T Decode<T>(params byte[] bytes) => MessagePackSerializer.Deserialize<T>(bytes, ResolverChain.Options);

    // The file was written by another language's MessagePack library.
    [Fact]
    public void A_unit_from_elsewhere_is_read_and_written_back()
    {
        byte[] bytes = TestData.Bytes("unit.msgpack");

        var unit = Decode<Json_Unit>(bytes);

        Assert.Equal((5_000_000_000, "UN_V2_IRA", 70000, -1, -200), (unit.iid, unit.iname, unit.favpoint, unit.elem, unit.truth_equip_lv));
        Assert.Equal(["QE_ST_1", "QE_ST_2"], unit.quest_clear_unlocks);
        Assert.Equal((2, "Lännçe – 槍", null), (unit.jobs.Length, unit.jobs[0].unit_image, unit.jobs[1]));
        Assert.Equal((0, null), (unit.concept_cards.Length, unit.doors));
        Assert.Equal(bytes, MessagePackSerializer.Serialize(unit, ResolverChain.Options));
    }

    [Fact]
    public void Foreign_keys_are_skipped_and_the_last_of_two_wins()
    {
        // {"Num": {"a": [1, 2]}, nil: 7, "num": 3, "iname": "x", "num": 5}
        var item = Decode<JSON_TowerRewardItem>(
            0x85, 0xa3, (byte)'N', (byte)'u', (byte)'m', 0x81, 0xa1, (byte)'a', 0x92, 1, 2, 0xc0, 7,
            0xa3, (byte)'n', (byte)'u', (byte)'m', 3, 0xa5, (byte)'i', (byte)'n', (byte)'a', (byte)'m', (byte)'e', 0xa1, (byte)'x',
            0xa3, (byte)'n', (byte)'u', (byte)'m', 5);

        Assert.Equal(("x", 5), (item.iname, item.num));
    }

    [Theory]
    [InlineData("90")] // an array where a map belongs
    [InlineData("81A36E756DC0")] // nil for a number
    [InlineData("81A36E756DCF0000000000000001")] // a 64-bit number for a 32-bit one
    [InlineData("81A36E756DCB3FF0000000000000")] // a fraction
    [InlineData("81A36E")] // cut off
    [InlineData("810102")] // a number for a key
    public void Broken_input_gives_no_record(string hex) =>
        Assert.ThrowsAny<MessagePackSerializationException>(() => Decode<JSON_TowerRewardItem>(Convert.FromHexString(hex)));

    // The named values are a second view of "values", so that one counts, wherever it stands.
    [Theory]
    [InlineData("83A26870CD01F4A361746B09A976616C7565735F6870CD012C", 300, 0)] // hp 500, atk 9, values_hp 300
    [InlineData("84A976616C7565735F6870CD012CA676616C7565739401020307A26870CD01F4A361746B09", 300, 3)] // the same behind them
    [InlineData("81A26870CD01F4", 0, 0)] // hp 500 alone
    public void Order_does_not_matter_where_setters_meet(string hex, int hp, int attack)
    {
        var status = Decode<StatusParam>(Convert.FromHexString(hex));

        Assert.Equal((hp, attack), (status.hp, status.atk));
    }

    [Fact]
    public void A_status_comes_back_with_all_its_blocks()
    {
        var status = new BaseStatus();
        (status[StatusTypes.Hp], status[EnchantCategory.Resist, EnchantTypes.Poison]) = (77, 5);
        (status[EnchantCategory.Assist, EElement.Wind], status[BattleBonus.Resist_Slash]) = (3, 4);

        var read = Decode<BaseStatus>(MessagePackSerializer.Serialize(status, ResolverChain.Options));

        Assert.Equal((77, 5), (read[StatusTypes.Hp], read[EnchantCategory.Resist, EnchantTypes.Poison]));
        Assert.Equal((3, 4), (read[EnchantCategory.Assist, EElement.Wind], read[BattleBonus.Resist_Slash]));
    }

    [Theory]
    [InlineData("80", true)]
    [InlineData("81A17805", true)]
    [InlineData("05", false)]
    [InlineData("C0", false)]
    public void A_value_that_stays_at_home_travels_as_a_map(string value, bool isRead)
    {
        byte[] item = Convert.FromHexString("81A36E756D" + value); // {"num": value}

        if (isRead) Assert.Equal(0, Decode<ReturnItem>(item).num);
        else Assert.ThrowsAny<MessagePackSerializationException>(() => Decode<ReturnItem>(item));
    }

    [Fact]
    public void An_eight_bit_enumeration_takes_no_wider_number()
    {
        Assert.Equal((byte)200, (byte)Decode<SkillParamCalcTypes>(0xcc, 200));
        Assert.ThrowsAny<MessagePackSerializationException>(() => Decode<SkillParamCalcTypes>(0xcd, 0, 5));
    }

    [Fact]
    public void The_table_holds_what_the_package_does_not_know()
    {
        Assert.Same(GeneratedResolver.Instance.GetFormatter<Json_Unit>(), GeneratedResolver.Instance.GetFormatter<Json_Unit>());
        Assert.NotNull(GeneratedResolver.Instance.GetFormatter<BattleCore.Json_BtlDrop[][]>());
        Assert.Null(GeneratedResolver.Instance.GetFormatter<int[]>());
        Assert.Null(GeneratedResolver.Instance.GetFormatter<string>());
    }
}
