using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The lucky dip: boxes whose prizes stay out once they are drawn. The last box of a lottery is filled again and again.</summary>
internal static partial class Fair
{
    [Answers("box_lottery")]
    public static object Status(Call call)
    {
        var box = new Box(call);
        return box.Tell(new ReqBoxStatus.Response { cost = new() { cost_type = "item", iname = box.Price.token, num = box.Price.price } });
    }

    [Answers("box_lottery/lineup")]
    public static object Lineup(Call call)
    {
        var box = new Box(call);
        return new ReqBoxLineup.Response
        {
            box_iname = box.Price.box, total_step = box.Steps, steps = [.. Enumerable.Range(1, box.Steps).Select(step => box.Contents(new JSON_BoxGachaSteps(), step, []))],
        };
    }

    [Answers("box_lottery/draw_status")]
    public static object Contents(Call call)
    {
        var box = new Box(call);
        var answer = new ReqBoxDrawStatus.Response { box_iname = box.Price.box, total_step = box.Steps, remain_num = box.Left.Count, is_reset_enable = box.MayGoOn ? 1 : 0 };
        return box.Contents(answer, box.State.Step, box.State.Drawn);
    }

    [Answers("box_lottery/exec")]
    public static object Dip(Call call)
    {
        var box = new Box(call);
        long count = call.Number("lottery_num");
        Call.Check(count is >= 1 and <= BoxGachaManager.SELECT_MAX, EErrCode.IllegalParam);
        Call.Check(count <= box.Left.Count, EErrCode.BoxGacha_RemainShort);
        call.SpendItem(box.Price.token, box.Price.price * (int)count, EErrCode.BoxGacha_CostShort);
        Json_DropInfo[] drops = [.. Enumerable.Range(0, (int)count).Select(_ => box.Take()).Select(prize => Give(call, prize.kind, prize.thing, prize.num, prize.top))];
        return box.Tell(new ReqBoxExec.Response { add = drops });
    }

    [Answers("box_lottery/next_step")]
    public static object NextBox(Call call)
    {
        var box = new Box(call);
        Call.Check(box.MayGoOn, EErrCode.BoxGacha_NotResetBox);
        (box.State.Step, box.State.Drawn) = (box.State.Step + 1, []);
        return box.Tell(new ReqBoxReset.Response());
    }

    private static Json_DropInfo Give(Call call, string kind, string? iname, int num, int top = 0)
    {
        var drop = new Json_DropInfo { type = kind, iname = iname ?? "", num = num, rare = -1, is_feature_item = top };
        if (kind == "unit" && call.Player.Owns(iname!)) Summons.TurnToShards(drop);
        Summons.Grant(call, drop);
        return drop;
    }

    private sealed record Prize(string box, string token, int price, int step, int top, string kind, string? thing, int num, int count);

    private sealed class Box
    {
        private readonly Prize[] prizes;

        public Box(Call call)
        {
            string name = call.Text("box_iname");
            prizes = Array.FindAll(Tables.World.Own<Prize>("Barrels"), prize => prize.box == name);
            Call.Check(prizes.Length > 0, EErrCode.BoxGacha_NotExistBox);
            State = call.Player.Barrels.Change(name) ?? call.Player.Barrels.Add(new() { Box = name });
        }

        public PlayerState.Barrel State { get; }

        /// <summary>The first line says what a draw costs.</summary>
        public Prize Price => prizes[0];
        public int Steps => prizes.Max(static prize => prize.step);

        /// <summary>The line of each parcel that is still there.</summary>
        public List<int> Left => [.. Lines(State.Step).Index().SelectMany(line => Enumerable.Repeat(line.Index, line.Item.count - State.Drawn.Count(i => i == line.Index)))];

        /// <summary>Once the top prizes are gone; a box without any has to be emptied.</summary>
        public bool MayGoOn => Lines(State.Step) is var lines && !Left.Exists(i => lines[i].top == 1 || Array.TrueForAll(lines, static line => line.top == 0));

        public Prize Take()
        {
            State.Drawn.Add(Call.Draw(Left, static _ => 1));
            return Lines(State.Step)[State.Drawn[^1]];
        }

        public T Tell<T>(T answer) where T : ReqBoxReset.Response
        {
            (answer.box_iname, answer.step, answer.is_reset_enable) = (State.Box, State.Step, MayGoOn ? 1 : 0);
            (answer.total_num, answer.remain_num) = (Lines(State.Step).Sum(static line => line.count), Left.Count);
            return answer;
        }

        public T Contents<T>(T box, int step, List<int> drawn) where T : JSON_BoxGachaSteps
        {
            box.box_items = [.. Lines(step).Select((line, i) => new JSON_BoxGachaItems
            {
                itype = line.kind, iname = line.thing ?? "", num = line.num, is_feature_item = line.top, total_num = line.count,
                remain_num = line.count - drawn.Count(other => other == i), coin = line.kind == "coin" ? line.num : 0, gold = line.kind == "gold" ? line.num : 0,
            })];
            var groups = box.box_items.ToLookup(static line => line.is_feature_item);
            (box.total_num_feature, box.remain_num_feature) = (groups[1].Sum(static line => line.total_num), groups[1].Sum(static line => line.remain_num));
            (box.total_num_normal, box.remain_num_normal) = (groups[0].Sum(static line => line.total_num), groups[0].Sum(static line => line.remain_num));
            (box.step, box.total_num) = (step, box.total_num_feature + box.total_num_normal);
            return box;
        }

        private Prize[] Lines(int step) => Array.FindAll(prizes, prize => prize.step == Math.Min(step, Steps));
    }
}
