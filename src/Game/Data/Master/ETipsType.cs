/*
 * Numbers the kinds of tips explicitly, with Other apart at 9.
 */
namespace VIDA;

public enum ETipsType
{
    Training = 0,
    Battle = 1,
    Other = 9,
}
