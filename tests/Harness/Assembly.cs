using Xunit.Sdk;
using Xunit.v3;

// Engine and game keep static state, as one process holds one game.
[assembly: Parallelization(Mode = ParallelMode.None)]
