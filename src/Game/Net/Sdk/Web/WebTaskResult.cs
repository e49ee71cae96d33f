namespace Vrn.Network;

/// <summary>How a request ended: one bit each. Names that begin with "k" are masks over groups.</summary>
[Flags]
public enum WebTaskResult : uint
{
    None = 0,

    /// <summary>Dealt with inside the queue.</summary>
    kInternalResult = 0xF0,
    InternalExpiredTokenError = 0x10,
    InternalCheckMaintenance = 0x20,

    /// <summary>Concerns the request alone.</summary>
    kLocalResult = 0xFF00,
    Success = 0x100,
    MustErrorHandle = 0x200,
    Broken = 0x400,

    /// <summary>Concerns the whole queue.</summary>
    kGrobalResult = 0xFF0000,
    ServerError = 0x10000,
    UpdateResource = 0x20000,
    Interrupt = 0x40000,

    /// <summary>The queue can't go on.</summary>
    kUnableToContinue = 0x0F000000,
    Maintenance = 0x1000000,
    UpdateApplication = 0x2000000,
    ExpiredSessionError = 0x4000000,
    InvalidDeviceError = 0x8000000,

    kCreticalError = 0xF0000000,
    UnknownError = 0x10000000,
    ParseError = 0x20000000,
    InvalidContentType = 0x40000000,

    kAll = 0xFFFFFF00,
}

[Flags]
public enum WebTaskAttribute : uint
{
    None = 0,

    /// <summary>A failure that the callback doesn't take is reported to the queue's observer.</summary>
    Reliable = 1,

    /// <summary>Goes before all others that wait.</summary>
    Interrupt = 2,

    /// <summary>The player doesn't see that something is under way.</summary>
    Silent = 4,

    /// <summary>Runs beside the others instead of after them.</summary>
    Parallel = 8,
}
