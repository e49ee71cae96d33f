namespace Vrn.Auth;

public enum RegisterEmailAddressAndPasswordResultCode
{
    Success = 0,
    InvalidEmailAddress = 1,
    InvalidPassword = 2,
    DuplicatedEmailAddress = 3,
    UnknownError = 4,
}

/// <summary>What became of giving the account an address and a password.</summary>
public readonly record struct RegisterEmailAddressAndPasswordResult(RegisterEmailAddressAndPasswordResultCode ResultCode)
{
    public static implicit operator bool(RegisterEmailAddressAndPasswordResult result) => result.ResultCode == RegisterEmailAddressAndPasswordResultCode.Success;
}

public enum AddDeviceWithEmailAddressAndPasswordResultCode
{
    Success = 0,
    MissingDeviceId = 1,
    MissingEmailOrPassword = 2,
    Locked = 3,
    UnknownError = 4,
}

/// <summary>What became of taking an account over by its address and password. A lock says how many seconds it lasts, and how many tries led to it.</summary>
public readonly record struct AddDeviceWithEmailAddressAndPasswordResult(
    AddDeviceWithEmailAddressAndPasswordResultCode ResultCode, int LockedExpiresIn = 0, int TrialCounter = 0)
{
    public static implicit operator bool(AddDeviceWithEmailAddressAndPasswordResult result) => result.ResultCode == AddDeviceWithEmailAddressAndPasswordResultCode.Success;
}
