/*
 * Numbers the banner tabs; BannerParam casts a raw number to this type, so the order of the
 * members matters.
 */
namespace VIDA;

public enum BannerTabType : byte
{
    none,
    eventTab,
    campaignTab,
    infomationTab,
    unknown,
}
