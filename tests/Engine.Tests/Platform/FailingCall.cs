using System.ComponentModel;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;

namespace Engine.Tests.Platform;

/// <summary>A call of the Linux kernel that fails on one thread.</summary>
internal sealed class FailingCall(uint numberOnX64, uint numberOnArm64, int error)
{
    /// <summary>A file's content cannot be brought to the disk, as on a thinly provisioned disk that has filled up.</summary>
    public static readonly FailingCall Sync = new(74, 82, error: 28);

    /// <summary>Files cannot be locked, as on some network drives.</summary>
    public static readonly FailingCall Lock = new(73, 32, error: 95);

    private const int NoNewPrivileges = 38, SystemCallFilter = 22, FilterMode = 2;
    private const ushort LoadWord = 0x20, JumpIfEqual = 0x15, Return = 0x06;
    private const uint Allow = 0x7fff0000, Fail = 0x00050000;

    public int Error => error;

    public static bool IsPossible =>
        OperatingSystem.IsLinux() && RuntimeInformation.ProcessArchitecture is Architecture.X64 or Architecture.Arm64;

    /// <summary>Runs the action on such a thread, and throws its exception. Programs that it starts have the same trouble.</summary>
    public void Run(Action action) => RunOnThread(() =>
    {
        Begin();
        action();
    });

    /// <summary>Runs the action on a thread that it may spoil with <see cref="Begin"/>, and throws its exception.</summary>
    public static void RunOnThread(Action action)
    {
        ExceptionDispatchInfo? failure = null;
        var thread = new Thread(() =>
        {
            try
            {
                action();
            }
            catch (Exception exception)
            {
                failure = ExceptionDispatchInfo.Capture(exception);
            }
        });
        thread.Start();
        thread.Join();
        failure?.Throw();
    }

    /// <summary>From now on, the call fails on this thread.</summary>
    public void Begin()
    {
        var call = RuntimeInformation.ProcessArchitecture == Architecture.X64 ? numberOnX64 : numberOnArm64;

        // The filter answers the call in place of the kernel.
        Instruction[] program =
        [
            new(LoadWord, 0, 0, 0), new(JumpIfEqual, 0, 1, call), new(Return, 0, 0, Fail | (uint)error), new(Return, 0, 0, Allow),
        ];
        var memory = GCHandle.Alloc(program, GCHandleType.Pinned);
        var filter = new Filter((ushort)program.Length, memory.AddrOfPinnedObject());
        var isSet = Control(NoNewPrivileges, 1, 0, 0, 0) == 0 && SetFilter(SystemCallFilter, FilterMode, filter) == 0;
        memory.Free();
        if (!isSet) throw new Win32Exception();
    }

    [DllImport("libc", EntryPoint = "prctl", SetLastError = true)]
    private static extern int Control(int option, nint a, nint b, nint c, nint d);

    [DllImport("libc", EntryPoint = "prctl", SetLastError = true)]
    private static extern int SetFilter(int option, nint mode, in Filter filter);

    private readonly record struct Instruction(ushort Code, byte IfTrue, byte IfFalse, uint Value);

    private readonly record struct Filter(ushort Length, nint Program);
}
