/*
 * Declares the answer to collecting training rewards: slots, energy and items, beside the rewards
 * themselves and the units removed.
 */
namespace VIDA;

public partial class ReqGuildTrainingReward
{
    [Wire]
    public partial class Response
    {
        public Json_GuildTrainingData[] training_slots;
        public Json_GuildTrainingEnergy energy;
        public Json_Item[] items;
        public Json_GuildTrainingReward[] rewards;
        public string[] remove_units;
    }
}
